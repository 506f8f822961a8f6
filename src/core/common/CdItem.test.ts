/*
 * Follows a button through a cool-down of three seconds and one second beyond it.
 */
import { expect, test, vi } from 'vitest';
import { Button, clock, Label, Node, screen } from '@/engine';
import { CdItem } from './CdItem';

test('a cooling button counts down and comes back', () => {
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  const node = new Node('btn');
  const button = node.addComponent(Button);
  const item = node.addComponent(CdItem);
  item._cdSec = 3;
  screen.root.addChild(node);

  item.startCD();
  const seen = [1, 2, 3, 4].map(() => {
    // Wall clock and frame clock drift apart on purpose: 0.995 s rounds to 1, so the first label
    // is 3 - 1 - 1 = 1.
    vi.advanceTimersByTime(995);
    clock.run(1.001);
    const label = node.getComponentInChildren(Label);
    return `${button.interactable} ${label?.node.active && label.text}`;
  });
  expect(seen).toEqual(['false (1)', 'false (0)', 'true false', 'true false']);
  node.destroy();
  vi.useRealTimers();
});

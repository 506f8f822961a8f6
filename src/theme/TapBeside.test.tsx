/*
 * Opens a dialog on a simulated clock, taps at a given spot and counts how often its close handler
 * runs.
 */
import { tap } from '@test/scene';
import { expect, test } from 'vitest';
import { BlockInput, Component, clock, EditBox, instantiate, screen } from '@/engine';
import { DialogFrame, Dim, InputBox } from '.';

let closed = 0;
class Dialog extends Component {
  onClose(): void {
    closed++;
  }
}

/** Opens a dialog in the middle of the screen, and waits for some seconds. */
function open(seconds: number) {
  screen.root.destroyChildren();
  const node = instantiate(
    <node size="full">
      <Dialog />
      <BlockInput />
      <Dim />
      <DialogFrame name="panel" size={[600, 400]} onClose="onClose">
        <InputBox name="words" />
      </DialogFrame>
    </node>,
  );
  screen.root.addChild(node);
  clock.run(seconds);
  // Counting starts only now, so nothing from opening or waiting is included.
  closed = 0;
  return node;
}

// The panel is 600 wide around the middle, so x = 360 is 60 beyond its edge and 250 lies on it;
// 0.2 s is 200 ms, short of the 350 that TapBeside lets pass first.
test.each([
  ['beside it', 1, 360, '', 1],
  ['beside it, as the second of two on what has opened it', 0.2, 360, '', 0],
  ['beside it, once something is written there', 1, 360, '赤兔何在', 0],
  ['on its bare wood', 1, 250, '', 0],
] as const)('a tap %s', (_, seconds, x, words, times) => {
  const node = open(seconds);
  const box = node.find('panel/words')!.getComponent(EditBox)!;
  box.text = words;
  tap(node.toWorld({ x, y: 150 }));
  expect(closed).toBe(times);
});

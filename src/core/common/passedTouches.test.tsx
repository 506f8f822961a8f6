// Imported first, since the items' base class needs it while it loads.
import '@/core/manager/UIManager';
import { drag, tap } from '@test/scene';
import { afterEach, expect, test } from 'vitest';
import { clock, instantiate, type PointerInput, RichText, ScrollView, screen } from '@/engine';
import { ListArea } from '@/theme';
import { NestableScrollAssembly } from './NestableScrollAssembly';
import { RichTextEvent } from './RichTextEvent';

afterEach(() => screen.root.destroyChildren());

// The inner list takes the drag for itself, and NestableScrollAssembly passes it on to the outer
// node as sham events, a frame behind the finger.
test('the outer list hears a frame later of what an inner one does', () => {
  const outer = instantiate(
    <node size={[600, 600]} x={640} y={360}>
      <NestableScrollAssembly />
      <ListArea name="inner" size={[200, 200]}>
        <ScrollView />
      </ListArea>
    </node>,
  );
  screen.root.addChild(outer);
  const inner = outer.find('inner')!;
  // Five times the height of the view, or there would be nothing to scroll.
  inner.find('view/content')!.height = 1_000;
  const heard: string[] = [];
  // The outer node gets real touches too, so only those marked as sham count here.
  const note = ({ type, sham, location }: PointerInput) => {
    if (sham) {
      heard.push(`${type} ${location.y}`);
    }
  };
  for (const event of ['touch-start', 'touch-move', 'touch-end'] as const) {
    outer.on(event, note);
  }

  // The finger already stands at 400, yet the outer node knows only of 380. The last move and the
  // end need the tick after `letGo`.
  const letGo = drag({ x: 640, y: 360 }, { x: 640, y: 380 }, { x: 640, y: 400 });
  expect(inner.getComponent(ScrollView)!.offset.y).toBeGreaterThan(0);
  expect(heard).toEqual(['touch-start 360', 'touch-move 380']);
  letGo();
  clock.tick();
  expect(heard.slice(2)).toEqual(['touch-move 400', 'touch-end 400']);

  // Inside the outer node, whose area begins at 340 and 60, but outside the inner list, so no sham
  // event follows.
  tap({ x: 400, y: 100 });
  clock.tick();
  expect(heard.length).toBe(4);
});

test('a tap on a link reaches the script that was set', () => {
  const node = instantiate(
    <node>
      <RichText
        text={
          '<on click="onName" param="7">关羽</on><on click="onPlace" param="3">荆州</on><on click="destroy">刺客</on>'
        }
      />
      <RichTextEvent />
    </node>,
  );
  node.setPosition(640, 360);
  screen.root.addChild(node);
  clock.tick();
  const links = node.getComponent(RichTextEvent)!;
  const calls: string[] = [];
  // Three links of two characters each share the width, so 0.1, 0.5 and 0.9 each hit another one.
  const tapAt = (share: number) => tap({ x: 640 + (share - 0.5) * node.width, y: 360 });

  tapAt(0.1);
  links.setScript({
    onName: (_event: PointerInput, param: string) => calls.push(`name ${param}`),
    // Named like a component's own method: a link must call neither this one nor that of
    // RichTextEvent.
    destroy: () => calls.push('destroyed'),
  });
  tapAt(0.1);
  tapAt(0.5);
  tapAt(0.9);
  expect(calls).toEqual(['name 7']);
  expect(links.isValid).toBe(true);
});

/*
 * Checks buttons, toggles and input blockers by touching real scenes. Most tests build a tree with
 * `instantiate`, put it on the screen's root so that its components wake, and send touches through
 * `screen.input`, often by way of `tap`. Handlers and listeners write into the shared `log`, whose
 * order is part of what is expected; `take` reads and empties it. After a test the root's children
 * are destroyed, since a tree left behind would lie in the way of later touches.
 */
import { middleOf, tap } from '@test/scene';
import { Texture } from 'pixi.js';
import { afterEach, expect, test } from 'vitest';
import { SpriteFrame } from './assets/SpriteFrame';
import { BlockInput } from './BlockInput';
import { Button } from './Button';
import { Component } from './Component';
import { clock } from './clock';
import { instantiate } from './instantiate';
import type { Node } from './Node';
import type { PointerInput } from './PointerInput';
import { isGrey } from './pixi/grey';
import { missingHandlers } from './prefabHandler';
import { screen } from './Screen';
import { Sprite } from './Sprite';
import { Toggle } from './Toggle';
import { ToggleGroup } from './ToggleGroup';

let log: string[] = [];

afterEach(() => {
  screen.root.destroyChildren();
  log = [];
});

/**
 * Receives the calls that prefabs name as `method:text`: the text after the colon comes as the
 * second argument.
 */
class Window extends Component {
  onSure(event: PointerInput, text: string) {
    log.push(`sure ${event.type} ${text}`);
  }
  onTab(toggle: Toggle, text: string) {
    log.push(`tab ${text} ${toggle.isChecked}`);
  }
  onChosen(toggle: Toggle) {
    log.push(`chosen ${toggle.node.name}`);
  }
}

function take(): string[] {
  const taken = log;
  log = [];
  return taken;
}

function show(tree: Node): Node {
  screen.root.addChild(tree);
  return tree;
}

test('a button runs the method its prefab names and announces the click, unless it is switched off', () => {
  const window = show(
    instantiate(
      <node size={[400, 400]}>
        <Window />
        <node name="panel">
          <node name="sure" size={[100, 40]}>
            <Button click="onSure:now" />
          </node>
        </node>
      </node>,
    ),
  );
  const node = window.find('panel/sure')!;
  const button = node.getComponent(Button)!;
  node.on('click', (value) => log.push(`click ${value === button}`));
  // Hears the end of a touch only if the button lets it bubble: a working button keeps it, one
  // switched off does not.
  window.on('touch-end', () => log.push('window end'));

  tap(node);
  expect(take()).toEqual(['sure touch-end now', 'click true']);
  node.off('click');
  button.interactable = false;
  tap(node);
  expect([take(), isGrey(node)]).toEqual([['window end'], true]);
  button.interactable = true;
  expect(isGrey(node)).toBe(false);

  screen.input.touchStart(1, middleOf(node));
  // The finger is lifted outside the button, so neither the method runs nor does the window hear
  // an end.
  screen.input.touchEnd(1, { x: 399, y: 0 });
  expect(take()).toEqual([]);
});

test('the check of prefabs finds handlers that no component has', () => {
  const tree = instantiate(
    <node>
      <Window />
      <node name="a">
        <Button click="onSure" />
      </node>
      <node name="b">
        <Button click="onSur:1" />
      </node>
    </node>,
  );
  // `onSure` is found on the parent's component; for the other the whole text is reported, with
  // its argument.
  expect(missingHandlers(tree)).toEqual(['Button on "b" calls "onSur:1"']);
});

test('a button shows the picture of its state, and keeps a normal one that arrives meanwhile', () => {
  const frame = (name: string) => new SpriteFrame(name, Texture.WHITE);
  const [normal, pressed, off, later] = ['normal', 'pressed', 'off', 'later'].map(frame);
  const node = show(
    instantiate(
      <node>
        <Sprite spriteFrame={normal} />
        <Button pressedPicture={pressed} disabledPicture={off} />
      </node>,
    ),
  );
  const button = node.getComponent(Button)!;
  const sprite = node.getComponent(Sprite)!;
  const place = middleOf(node);
  screen.input.touchStart(1, place);
  expect([sprite.spriteFrame, button.normalPicture]).toEqual([pressed, normal]);
  // A picture set during the press becomes the normal one, so letting go must not bring back the
  // old one.
  sprite.spriteFrame = later;
  screen.input.touchEnd(1, place);
  expect(sprite.spriteFrame).toBe(later);
  button.interactable = false;
  expect(sprite.spriteFrame).toBe(off);
  button.normalPicture = normal;
  button.interactable = true;
  expect([sprite.spriteFrame, isGrey(node)]).toEqual([normal, false]);
});

test('a pressed button is drawn smaller round its middle, while its node keeps its place and scale', () => {
  const node = show(
    instantiate(
      <node x={10} y={20} size={[100, 40]} anchor={[0, 0]}>
        <Button />
      </node>,
    ),
  );
  screen.input.touchStart(1, { x: 50, y: 40 });
  clock.run(0.1);
  // The middle lies at x 10 + 50 = 60, so the left edge of what is drawn moves to 60 - 50 * 0.95 =
  // 12.5. In y it is 40 - 20 * 0.95 = 21, negative since the view counts y downwards.
  expect(node.view.scale.x).toBeCloseTo(0.95);
  expect(node.view.x).toBeCloseTo(12.5);
  expect(node.view.y).toBeCloseTo(-21);
  expect([node.scale, node.x]).toEqual([1, 10]);
  screen.input.touchEnd(1, { x: 50, y: 40 });
  clock.run(0.2);
  expect([node.view.scale.x, node.view.x, node.view.y]).toEqual([1, 10, -20]);
});

test('toggles: taps and code run the checks, only taps are announced, a silent setter runs nothing', () => {
  const tabs = show(
    instantiate(
      <node size={[400, 100]}>
        <Window />
        <ToggleGroup check="onChosen" />
        {['a', 'b'].map((name, index) => (
          <node name={name} x={index * 100} size={[100, 40]}>
            <Toggle check={`onTab:${name}`} isChecked={index === 0} />
            <node name="checkmark" />
          </node>
        ))}
      </node>,
    ),
  );
  const [a, b] = tabs.getComponent(ToggleGroup)!.toggles;
  const state = () =>
    [a, b].map(({ isChecked, node }) => [isChecked, node.find('checkmark')?.active]);
  b.node.on('toggle', () => log.push('toggle b'));
  // Building the tabs runs no check, but the checkmarks already follow the state.
  expect([take(), state()]).toEqual([
    [],
    [
      [true, true],
      [false, false],
    ],
  ]);

  tap(b.node);
  // The toggle's own check runs first, then the group's, then the event. That `a` loses its check
  // in the process calls nothing.
  expect([take(), state()]).toEqual([
    ['tab b true', 'chosen b', 'toggle b'],
    [
      [false, false],
      [true, true],
    ],
  ]);
  tap(b.node);
  // In a group that allows no empty choice, tapping the checked toggle changes nothing.
  expect([take(), b.isChecked]).toEqual([[], true]);
  a.isChecked = true;
  // The second assignment changes nothing and so runs nothing.
  a.isChecked = true;
  expect([take(), b.isChecked]).toEqual([['tab a true', 'chosen a'], false]);
  // Silent towards handlers only: the group still unchecks `a`.
  b.setSilently(true);
  expect([take(), a.isChecked]).toEqual([[], false]);

  tabs.getComponent(ToggleGroup)!.allowNone = true;
  tap(b.node);
  // The group's check stays out, as no toggle was chosen.
  expect([take(), b.isChecked]).toEqual([['tab b false', 'toggle b'], false]);
});

test('an input blocker keeps touches and the mouse from below and from its ancestors', () => {
  const tree = show(
    instantiate(
      <node size={[100, 100]}>
        <node name="below" size={[100, 100]}>
          <Button />
        </node>
        <node name="cover" size={[100, 100]}>
          <BlockInput />
        </node>
      </node>,
    ),
  );
  tree.on('touch-start', () => log.push('parent'));
  tree.on('mouse-down', () => log.push('parent mouse'));
  tree.find('below')?.on('click', () => log.push('below'));
  const place = middleOf(tree);
  tap(place);
  screen.input.mouseDown(place);
  expect(take()).toEqual([]);
  // With the blocker off, the touch reaches the button, which keeps it from the parent in its
  // turn.
  tree.find('cover')!.getComponent(BlockInput)!.enabled = false;
  tap(place);
  expect(take()).toEqual(['below']);
});

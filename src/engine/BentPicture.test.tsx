/*
 * Bends a plain white picture in the scene and measures how far right the node's view reaches,
 * with the net and after it has gone.
 */
import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { SpriteFrame } from './assets/SpriteFrame';
import { BentPicture } from './BentPicture';
import { clock } from './clock';
import { instantiate } from './instantiate';
import { screen } from './Screen';
import { Sprite } from './Sprite';

test('a picture moves in itself, and lies still again without the net', () => {
  const node = instantiate(
    <node size={[100, 50]}>
      <Sprite sizing="custom" />
      <BentPicture />
    </node>,
  );
  screen.root.addChild(node);
  const rightEdge = () => node.view.getLocalBounds().maxX;
  node.getComponent(Sprite)!.spriteFrame = new SpriteFrame('', Texture.WHITE);
  const picture = node.getComponent(BentPicture)!;
  picture.bend = (point) => {
    point.x += point.x > 0 ? 20 : 0;
  };
  clock.tick();
  // The rightmost knots rest at 50, half the width, and the bend adds 20; the net is laid only in
  // `update`, hence the tick.
  expect(rightEdge()).toBe(70);
  picture.destroy();
  expect(rightEdge()).toBe(50);
});

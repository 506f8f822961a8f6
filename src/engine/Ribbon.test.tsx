import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { SpriteFrame } from './assets/SpriteFrame';
import { instantiate } from './instantiate';
import { Ribbon } from './Ribbon';
import { screen } from './Screen';

test('a picture is laid along a line, or along a part of it', () => {
  const node = instantiate(
    <node>
      <Ribbon />
    </node>,
  );
  screen.root.addChild(node);
  const ribbon = node.getComponent(Ribbon)!;
  const seen = () => {
    const { minX, maxX, minY, maxY } = node.view.getLocalBounds();
    return [minX, maxX, minY, maxY].map((value) => Math.round(value * 10) / 10);
  };
  // Fifty steps of one pixel upwards, while the renderer's y points down.
  const up = { length: 50, at: (distance: number) => ({ x: 7, y: distance }) };
  ribbon.lay(up, new SpriteFrame('', Texture.WHITE));
  expect(seen()).toEqual([6.5, 7.5, -50, 0]);
  ribbon.show(10, 30.5, 0.25);
  // The remainder lies at the start of the part.
  expect(seen()).toEqual([6.5, 7.5, -30.5, -10]);
});

/*
 * Checks that the newest request decides what a sprite shows, and that a frame nobody wants is
 * released. Loads don't answer by themselves here: the mocked manager keeps each callback in
 * `waiting`, and a test calls `arrive` to answer in the order it chooses. Both collections are
 * shared, so they are emptied before each test.
 */
import { Texture } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { Node, type OnLoaded, Sprite, SpriteFrame } from '@/engine';
import { clearAsyncImage, showAsyncImage } from './asyncPictures';

const { waiting, released } = vi.hoisted(() => ({
  /** The answers that loads wait for, by path. */
  waiting: new Map<string, OnLoaded<SpriteFrame>>(),
  released: [] as SpriteFrame[],
}));
vi.mock('@/core/manager/ResManager', () => ({
  ResManager: {
    instance: {
      loadAsset: (
        path: string,
        _type: unknown,
        _onProgress: null,
        onLoaded: OnLoaded<SpriteFrame>,
      ) => waiting.set(path, onLoaded),
      releaseAsset: (frame: SpriteFrame) => released.push(frame),
      setImgRef: () => {},
    },
  },
}));

let sprite: Sprite;

beforeEach(() => {
  waiting.clear();
  released.length = 0;
  sprite = new Node('icon').addComponent(Sprite);
});

/**
 * Answers one load and forgets it, so that `waiting` holds just the open ones. The path must have
 * no extension, as the loader drops it.
 */
function arrive(path: string): SpriteFrame {
  const frame = new SpriteFrame(path, Texture.EMPTY);
  waiting.get(path)?.(null, frame);
  waiting.delete(path);
  return frame;
}

test('The picture asked for last stays, in whatever order they come', () => {
  const callback = vi.fn();
  showAsyncImage(sprite, 'images/General/caocao.png', callback);
  showAsyncImage(sprite, 'images/General/liubei.png', callback);
  const liubei = arrive('images/General/liubei');
  const caocao = arrive('images/General/caocao');
  expect(sprite.spriteFrame).toBe(liubei);
  expect(released).toEqual([caocao]);
  expect(callback).toHaveBeenCalledOnce();
});

test('A picture that is shown is not loaded again, one that was replaced or cleared is', () => {
  const path = 'images/General/caocao';
  showAsyncImage(sprite, path);
  const frame = arrive(path);
  showAsyncImage(sprite, path);
  expect(waiting.size).toBe(0);

  // The frame stays on the sprite while another picture loads, so asking for it again needs no
  // load.
  showAsyncImage(sprite, 'images/General/none');
  showAsyncImage(sprite, path);
  expect(sprite.spriteFrame).toBe(frame);
  // The same file name in another folder: the whole path is compared.
  const namesake = 'ui/scenes/General/caocao';
  showAsyncImage(sprite, namesake);
  expect(waiting.has(namesake)).toBe(true);

  // Clearing sets the frame to null, which no longer matches the remembered one, so the path loads
  // again.
  clearAsyncImage(sprite);
  showAsyncImage(sprite, path);
  expect(waiting.has(path)).toBe(true);
});

test('A picture that comes after its sprite is gone is given back', () => {
  showAsyncImage(sprite, 'images/General/caocao');
  sprite.node.destroy();
  const frame = arrive('images/General/caocao');
  expect(released).toEqual([frame]);
});

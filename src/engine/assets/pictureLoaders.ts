import { BufferImageSource, Rectangle, Texture } from 'pixi.js';
import { AnimationClip } from './AnimationClip';
import type { AssetFolder } from './AssetFolder';
import type { AtlasLayout } from './AtlasLayout';
import { goOn } from './goOn';
import { type PicturePage, picturePages } from './PicturePages';
import { nameOf } from './paths';
import { SpriteAtlas } from './SpriteAtlas';
import { SpriteFrame } from './SpriteFrame';

const PICTURES = ['.png', '.webp', '.jpg'] as const;
/** Frames per second of clips that do not say it, and how many frames a missing one has. */
const CLIP_SAMPLE = 12;
const MISSING_FRAMES = 6;
/** The edge of what stands in for a missing picture. */
const STAND_IN_SIZE = 64;
const LACQUER = new BufferImageSource({
  resource: new Uint8Array([42, 24, 17, 255]),
  width: 1,
  height: 1,
});

/** The file at the very path or, without one, a part of the atlas of its folder. */
export function loadPicture(path: string, folder: AssetFolder): SpriteFrame | Promise<SpriteFrame> {
  const address = folder.find(path, ...PICTURES);
  const atlas = folder.findAtlas(path);
  const layout = atlas ? folder.layoutOf(atlas) : null;
  const name = atlas ? path.slice(atlas.length + 1) : path;
  if (address) {
    const page = picturePages.open(address, folder);
    return goOn(page, (file) => goOn(layout, (measures) => showWhole(name, file, measures)));
  }
  return goOn(layout, (parts) =>
    atlas && parts && (parts.pageOf(name) || parts.likeOf(name))
      ? loadPart(atlas, name, parts, folder)
      : standIn(path),
  );
}

/**
 * Pictures of an atlas in the order of its layout. A missing atlas counts as an empty picture, so
 * that animations end.
 */
export function loadAtlas(path: string, folder: AssetFolder): SpriteAtlas | Promise<SpriteAtlas> {
  if (!folder.hasAtlas(path)) {
    console.warn(`There is no atlas "${path}"`);
    const frames = Array.from({ length: MISSING_FRAMES }, () => new SpriteFrame('', Texture.EMPTY));
    return new SpriteAtlas(nameOf(path), frames);
  }
  return goOn(folder.layoutOf(path), (layout) => {
    const frames = layout.names.map((name) => loadPart(path, name, layout, folder));
    const join = (all: readonly SpriteFrame[]) => new SpriteAtlas(nameOf(path), all);
    return frames.every(isThere) ? join(frames) : Promise.all(frames).then(join);
  });
}

/** Clip of all frames in an atlas. */
export function loadClip(
  path: string,
  folder: AssetFolder,
): AnimationClip | Promise<AnimationClip> {
  return goOn(loadAtlas(path, folder), (atlas) => {
    const clip = AnimationClip.fromAtlas(atlas, CLIP_SAMPLE);
    clip.keep(atlas);
    return clip;
  });
}

/** The first page of an atlas has its name, the others a number as well. */
function openPage(
  atlas: string,
  number: number,
  folder: AssetFolder,
): PicturePage | Promise<PicturePage> {
  const file = number === 1 ? atlas : `${atlas}.${number}`;
  return picturePages.open(folder.get(file, ...PICTURES), folder);
}

/** A file may have any number of pixels: the layout tells how large it is on the screen. */
function showWhole(name: string, page: PicturePage, layout: AtlasLayout | null): SpriteFrame {
  const { source } = page;
  const { width, height } = layout?.sizeOf(name) ?? source;
  const texture = new Texture({ source, orig: new Rectangle(0, 0, width, height) });
  return hold(page, new SpriteFrame(nameOf(name), texture, layout?.sliceOf(name)));
}

/** A picture that has no file of its own: it lies on a page of its atlas, or looks like one elsewhere. */
function loadPart(
  atlas: string,
  name: string,
  layout: AtlasLayout,
  folder: AssetFolder,
): SpriteFrame | Promise<SpriteFrame> {
  const like = layout.likeOf(name);
  return like
    ? loadPicture(like, folder)
    : goOn(openPage(atlas, layout.pageOf(name), folder), (page) => showPart(name, page, layout));
}

function showPart(name: string, page: PicturePage, layout: AtlasLayout): SpriteFrame {
  const texture = layout.cut(name, page.source);
  return hold(page, new SpriteFrame(nameOf(name), texture, layout.sliceOf(name)));
}

function hold(page: PicturePage, frame: SpriteFrame): SpriteFrame {
  // Files never change their size; a page would keep all pictures that were ever cut from it.
  page.source.off('resize', frame.texture.update, frame.texture);
  picturePages.hold(page);
  frame.onDestroy(() => picturePages.giveBack(page));
  return frame;
}

/** A plain dark field, so that a screen stays usable while a picture is still to be made. */
function standIn(path: string): SpriteFrame {
  console.warn(`There is no picture "${path}"`);
  const orig = new Rectangle(0, 0, STAND_IN_SIZE, STAND_IN_SIZE);
  return new SpriteFrame(nameOf(path), new Texture({ source: LACQUER, orig }));
}

function isThere(frame: SpriteFrame | Promise<SpriteFrame>): frame is SpriteFrame {
  return !(frame instanceof Promise);
}

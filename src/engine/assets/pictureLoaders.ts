import { DOMAdapter, ImageSource, Rectangle, Texture } from 'pixi.js';
import type { Drawing, DrawingSource } from '../Drawing';
import { AnimationClip } from './AnimationClip';
import type { AssetFolder } from './AssetFolder';
import { nameOf } from './paths';
import { picturePages } from './picturePages';
import { SpriteAtlas } from './SpriteAtlas';
import { type Slice, SpriteFrame } from './SpriteFrame';

const PICTURES = ['.png', '.webp', '.jpg'] as const;
/** Frames per second of clips that do not say it, and how many a missing one lasts. */
const CLIP_SAMPLE = 12;
const MISSING_CLIP_FRAMES = 6;

/** Where the frames of an atlas lie in its picture, in the usual form of packing tools. */
interface AtlasLayout {
  frames: Record<string, FrameLayout>;
}

interface FrameLayout {
  frame: { x: number; y: number; w: number; h: number };
  rotated?: boolean;
  spriteSourceSize?: { x: number; y: number; w: number; h: number };
  sourceSize?: { w: number; h: number };
}

/** A picture's file or, without one, its drawing, which needs no waiting. */
export function loadPicture(
  path: string,
  folder: AssetFolder,
  drawings: DrawingSource,
): SpriteFrame | Promise<SpriteFrame> {
  const address = folder.find(path, ...PICTURES);
  return address ? readPicture(path, address, drawings) : drawPicture(path, drawings);
}

/** An atlas file with its layout beside it, or the drawn frames. */
export function loadAtlas(
  path: string,
  folder: AssetFolder,
  drawings: DrawingSource,
): SpriteAtlas | Promise<SpriteAtlas> {
  const layout = folder.find(path, '.atlas.json');
  return layout ? readAtlas(path, layout, folder, drawings) : drawAtlas(path, drawings);
}

/** All frames of the atlas at the path. A missing clip shows nothing, yet lasts a moment and ends. */
export async function loadClip(
  path: string,
  folder: AssetFolder,
  drawings: DrawingSource,
): Promise<AnimationClip> {
  try {
    const atlas = await loadAtlas(path, folder, drawings);
    const clip = AnimationClip.fromAtlas(atlas, CLIP_SAMPLE);
    clip.keep(atlas);
    return clip;
  } catch (error) {
    console.warn(`The clip "${path}" cannot be shown:`, (error as Error).message);
    return new AnimationClip(nameOf(path), Array(MISSING_CLIP_FRAMES).fill(null), CLIP_SAMPLE);
  }
}

async function readPicture(
  path: string,
  address: string,
  drawings: DrawingSource,
): Promise<SpriteFrame> {
  try {
    const image = await readImage(address);
    // The border is a matter of the place where a picture is used, so that a file takes over the drawing's.
    return showImage(path, image, drawings.picture(path)?.slice);
  } catch (error) {
    console.warn(`The picture "${address}" cannot be read:`, (error as Error).message);
    return drawPicture(path, drawings);
  }
}

async function readImage(address: string): Promise<HTMLImageElement> {
  const image = DOMAdapter.get().createImage() as HTMLImageElement;
  image.crossOrigin = 'anonymous';
  image.src = address;
  await image.decode();
  return image;
}

function showImage(path: string, image: HTMLImageElement, slice?: Slice): SpriteFrame {
  const { naturalWidth: width, naturalHeight: height } = image;
  if (picturePages.takes(width, height)) {
    return draw(path, { width, height, slice, paint: (pen) => pen.drawImage(image, 0, 0) });
  }
  const source = new ImageSource({ resource: image, autoGarbageCollect: true });
  const frame = new SpriteFrame(nameOf(path), new Texture({ source }), slice);
  frame.onDestroy(() => source.unload());
  return frame;
}

async function readAtlas(
  path: string,
  layoutAddress: string,
  folder: AssetFolder,
  drawings: DrawingSource,
): Promise<SpriteAtlas> {
  try {
    const response = await folder.read(layoutAddress);
    const layout = (await response.json()) as AtlasLayout;
    const image = await readImage(folder.get(path, ...PICTURES));
    const source = new ImageSource({ resource: image, autoGarbageCollect: true });
    const frames = Object.entries(layout.frames).map(
      ([name, place]) => new SpriteFrame(name.replace(/\.\w+$/, ''), cutOut(source, place)),
    );
    const atlas = new SpriteAtlas(nameOf(path), frames);
    atlas.onDestroy(() => source.unload());
    return atlas;
  } catch (error) {
    console.warn(`The atlas "${path}" cannot be read:`, (error as Error).message);
    return drawAtlas(path, drawings);
  }
}

function cutOut(source: ImageSource, place: FrameLayout): Texture {
  const { frame, rotated, spriteSourceSize: trim, sourceSize: full } = place;
  return new Texture({
    source,
    frame: new Rectangle(
      frame.x,
      frame.y,
      rotated ? frame.h : frame.w,
      rotated ? frame.w : frame.h,
    ),
    orig: full && new Rectangle(0, 0, full.w, full.h),
    trim: trim && new Rectangle(trim.x, trim.y, frame.w, frame.h),
    rotate: rotated ? 2 : 0,
  });
}

function drawPicture(path: string, drawings: DrawingSource): SpriteFrame {
  const drawing = drawings.picture(path);
  if (!drawing) {
    throw new Error(`There is no picture "${path}"`);
  }
  return draw(path, drawing);
}

function drawAtlas(path: string, drawings: DrawingSource): SpriteAtlas {
  const frames = drawings.atlas(path);
  if (!frames) {
    throw new Error(`There is no atlas "${path}"`);
  }
  return new SpriteAtlas(
    nameOf(path),
    Object.entries(frames).map(([name, drawing]) => draw(`${path}/${name}`, drawing)),
  );
}

function draw(path: string, drawing: Drawing): SpriteFrame {
  const { texture, free } = picturePages.add(path, drawing);
  const frame = new SpriteFrame(nameOf(path), texture, drawing.slice);
  frame.onDestroy(free);
  return frame;
}

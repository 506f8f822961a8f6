import { Texture } from 'pixi.js';
import { assets } from './Assets';
import { picturePages } from './PicturePages';
import { SpriteFrame } from './SpriteFrame';

/**
 * Loads a picture by its full address on the web. It is not an asset, so the caller has to destroy
 * it.
 */
export async function loadRemotePicture(address: string): Promise<SpriteFrame> {
  const page = await picturePages.open(address, assets.folder);
  picturePages.hold(page);
  const frame = new SpriteFrame(address, new Texture({ source: page.source }));
  frame.onDestroy(() => picturePages.giveBack(page));
  return frame;
}

import { Component, ref, Sprite } from '@/engine';
import { KitSprite, QUALITY_LIGHT } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Things without a quality stand in the light of a lamp. */
const LAMPLIGHT = 0xc08a4e;
/** A name in the colour of the light has to stand out from it. */
const BRIGHTNESS = 0.6;

/** Shows the picture of a thing on the ground of its quality, in the light of which it stands. */
export class TipPicture extends Component {
  private _icon = ref(Sprite, 'cell/icon');
  private _ground = ref(KitSprite, 'cell/quality');

  show(picture: string, qualityType = 0): void {
    // Some goods have a higher quality than there are colours.
    const quality = Math.min(qualityType, QUALITY_LIGHT.length - 1);
    this._ground.part = `ui/kit/cells/${quality}`;
    this.node.color = dimmed(quality > 0 ? QUALITY_LIGHT[quality] : LAMPLIGHT);
    showAsyncImage(this._icon, picture);
  }
}

function dimmed(color: number): number {
  const channels = [16, 8, 0].map((bits) => ((color >> bits) & 0xff) * BRIGHTNESS);
  return channels.reduce((sum, channel) => sum * 256 + Math.round(channel), 0);
}

/*
 * Shows what happens at the altar when a gift arrives. A call to take builds a picture node and
 * flies it along a curve; on landing the node is destroyed and _leap starts a sound, the flame's
 * stretch, a fading flash and the frame animation together. A landing during an earlier flare
 * stops the running tweens of the fire and the flash before it starts its own.
 */
import { VexaPath } from '@/config/VexaPath';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { ResManager } from '@/core/manager/ResManager';
import {
  Animator,
  Component,
  ease,
  instantiate,
  Node,
  type Point,
  ref,
  SpriteAtlas,
  stopTweens,
  tween,
} from '@/engine';
import { withoutExtension } from '@/static_data/picturePath';
import { Pic } from '@/theme/Pic';
import { playAsyncAni } from '@/utils/asyncPictures';

const FLAMES = `${VexaPath.EFFECT_UI}sacrifice/QT264`;
/** Seconds of a gift's flight, of the flame's rise, and of its fall. */
const FLIGHT = 0.5;
const FLARE_TIME = 0.6;
const HEIGHT = 1.5;
const SIZE = 92;

/** Fire of the altar, which flares up at every gift. */
export class AltarFire extends Component {
  private _fire = ref(Node);
  private _flash = ref(Node);
  private _sacrificeAni = ref(Animator, 'ani');

  override onLoad(): void {
    this._flash.opacity = 0;
    this._sacrificeAni.node.active = false;
    this._sacrificeAni.node.on('animation-finished', this._rest, this);
    ResManager.instance.preLoadAsset(FLAMES, SpriteAtlas);
  }

  /** Flies a gift from a place on the screen into the fire. */
  take(picture: string, from: Point): void {
    const gift = instantiate(<Pic path={withoutExtension(picture)} size={[SIZE, SIZE]} />);
    // The gift becomes a child of this node, so its start is converted from the screen into this
    // node's space.
    const [start, end] = [this.node.toLocal(from), this._fire.position];
    gift.position = start;
    this.node.addChild(gift);
    // Both control points lie 160 above the higher end, so the gift rises before it drops: from y
    // 100 to a fire at y 200 they stand at 360.
    const top = Math.max(start.y, end.y) + 160;
    tween(gift)
      .bezier(FLIGHT, [{ x: start.x, y: top }, { x: end.x, y: top }, end], ease.sineInOut)
      .call(() => {
        gift.destroy();
        this._leap();
      })
      .start();
    // Runs beside the flight and lasts as long, so the gift lands at half scale.
    tween(gift).to(FLIGHT, { scale: 0.5 }, ease.sineIn).start();
  }

  private _leap(): void {
    void AudioMgr.instance.playSfx('43-Shine');
    stopTweens(this._fire);
    // The rise takes 0.2 s and the fall 0.4 s.
    tween(this._fire)
      .to(FLARE_TIME / 3, { scaleX: 1.14, scaleY: HEIGHT }, ease.sineOut)
      .to((2 * FLARE_TIME) / 3, { scaleX: 1, scaleY: 1 }, ease.sineInOut)
      .start();
    stopTweens(this._flash);
    Object.assign(this._flash, { scale: 0.5, opacity: 255 });
    tween(this._flash)
      .to(FLARE_TIME, { scale: 1.5, angle: this._flash.angle + 20 }, ease.quintOut)
      .start();
    // The fade begins at 0.2 s and ends at 0.8 s, after the spread has finished at 0.6 s.
    tween(this._flash)
      .delay(FLARE_TIME / 3)
      .to(FLARE_TIME, { opacity: 0 })
      .start();
    playAsyncAni(this._sacrificeAni, FLAMES);
  }

  private _rest(): void {
    this._sacrificeAni.node.active = false;
  }
}

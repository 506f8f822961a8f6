import { VexaPath } from '@/config/VexaPath';
import { onScreen } from '@/core/common/onScreen';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { Component, ease, Node, ref, tween, WrapMode } from '@/engine';
import { FIRES, THROWER } from './siegePlaces';

/** Seconds between two stones, and from a thrower's animation to the stone's start. */
const PAUSE = 4;
const AIM = 1.1;
const FLIGHT = 1.3;
/** Way of a stone from the thrower into the city, and its slopes in degrees. */
const WAY = [onScreen(700, 60), onScreen(980, -20), onScreen(1180, 190)];
const STEEP = 48;
/** Size for which the flames are painted, and the distance of their foot below the middle. */
const FIRE = { size: 30, foot: 36 };
const THROWER_FOOT = 50;

/** Decoration of the battlefield: burning houses and flying stones. */
export class SiegeScenery extends Component {
  private _stone = ref(Node, 'stone');

  override start(): void {
    for (const { x, y, size } of FIRES) {
      const scale = size / FIRE.size;
      const fire = this._place('fire', x, y + 6 - FIRE.foot * scale, WrapMode.Loop);
      fire.scale = scale;
    }
    const thrower = this._place('thrower', THROWER[0], THROWER[1] - THROWER_FOOT, WrapMode.Normal);
    thrower.isShow = true;
    this.schedule(() => {
      thrower.play();
      this.scheduleOnce(() => this._throw(), AIM);
    }, PAUSE);
  }

  private _place(name: string, x: number, y: number, wrapMode: WrapMode): SingleEffectNode {
    const effect = new SingleEffectNode();
    effect.sample = 12;
    effect.position = onScreen(x, y);
    this.node.addChild(effect);
    effect.load(`${VexaPath.EFFECT}new_world/${name}`, true, wrapMode, false);
    return effect;
  }

  private _throw(): void {
    const stone = this._stone;
    stone.position = onScreen(THROWER[0] + 40, THROWER[1] - 90);
    stone.angle = STEEP;
    stone.active = true;
    tween(stone)
      .parallel(
        tween(stone).bezier(FLIGHT, WAY, ease.sineIn),
        tween(stone).to(FLIGHT, { angle: -STEEP }),
      )
      .call(() => {
        stone.active = false;
      })
      .start();
  }
}

import { VexaPath } from '@/config/VexaPath';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIItem } from '@/core/common/UIItem';
import { EHolyBattleGuardType as Type } from '@/core/enum/EventBattleEnum';
import { Node, ref, Sprite, tween, WrapMode } from '@/engine';
import type { HolyBattleSecretGuard } from '@/network/protocol/ProtocolHolyBattle';
import { showAsyncImage } from '@/utils/asyncPictures';
import { shatter } from './shatter';

const EFFECTS = `${VexaPath.EFFECT_UI}holy_battle/holybattle_enemy`;
/** Frames per second of the fires and eyes. */
const SAMPLE = 8;
/** The picture of a guard's badge, and how far above his middle it hangs. */
const BADGES: Readonly<Record<Type, readonly [picture: string, height: number]>> = {
  [Type.DEMON]: ['ui_d_1044_1', 100],
  [Type.STONE]: ['ui_d_1044_2', 100],
  [Type.NORMAL]: ['ui_d_1044_3', 100],
  [Type.MIDDLE]: ['ui_d_1044_4', 100],
  [Type.SENIOR]: ['ui_d_1044_5', 115],
};
const BREATH = { seconds: 1.2, scale: 1.012 } as const;

/** Whether a beaten guard leaves shards; the others leave an empty post. */
const leavesShards = (type: Type): boolean => type !== Type.DEMON && type !== Type.STONE;

/** A post beside the way, with its guard or what is left of him. */
export class HolyBattlePost extends UIItem {
  /** Takes the taps. */
  spIcon = ref(Node);

  private _ring = ref(Node, 'ring');
  private _light = ref(Node, 'light');

  private _type: Type | null = null;

  /** Marks the guard who comes next. */
  set isNext(isNext: boolean) {
    this._ring.active = isNext;
    this._light.active = isNext;
  }

  show({ guardType, alive }: Readonly<HolyBattleSecretGuard>): void {
    this.spIcon.destroyChildren();
    this._type = alive === 1 ? guardType : null;
    if (alive === 1) {
      this._addFigure(`${EFFECTS}${guardType}`);
      this._addBadge(guardType);
    } else if (leavesShards(guardType)) {
      this._addFigure(`${EFFECTS}_die`);
    }
  }

  /** The guard has been beaten: he falls to pieces, unless that has been seen already. */
  fall(onEnd: () => void): void {
    if (this._type === null) {
      onEnd();
      return;
    }
    const type = this._type;
    this._type = null;
    this.isNext = false;
    this.spIcon.find('badge')?.destroy();
    shatter(this.spIcon, type, leavesShards(type), () => {
      if (this.isValid) {
        onEnd();
      }
    });
  }

  private _addFigure(path: string): void {
    const figure = new SingleEffectNode();
    figure.sample = SAMPLE;
    this.spIcon.addChild(figure);
    figure.load(path, true, WrapMode.Loop, false);
    const { seconds, scale: scaleY } = BREATH;
    tween(figure).to(seconds, { scaleY }).to(seconds, { scaleY: 1 }).forever().start();
  }

  private _addBadge(type: Type): void {
    const [picture, height] = BADGES[type];
    const badge = new Node('badge');
    badge.y = height;
    this.spIcon.addChild(badge);
    showAsyncImage(badge.addComponent(Sprite), `${VexaPath.IMAGES_UI}HolyBattle/${picture}`);
  }
}

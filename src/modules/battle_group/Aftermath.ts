import { UIItem } from '@/core/common/UIItem';
import { BattleGroupTroopTypeEnum } from '@/core/enum/BattleEnum';
import { ease, ref, Sprite, stopTweens, tween } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { LordFlag } from './LordFlag';
import { onField } from './onField';

const FALLEN = 'ui/scenes/battle_group/fallen/';
/** Distance of the fallen from the bridge. */
const BEYOND = 118;
const DROP = 60;
const LANDING = 0.2;

/** A lane that is decided: the victor's flag stands on its bridge, and beyond it lie his foes. */
export class Aftermath extends UIItem {
  private _flag = ref(LordFlag, 'flag');
  private _fallen = ref(Sprite, 'fallen');

  /** Position of the flag. */
  private _foot = 0;

  override onLoad(): void {
    super.onLoad();
    this._foot = this._flag.node.y;
  }

  override init(victor: string, team: BattleGroupTroopTypeEnum): void {
    this.node.active = true;
    const isAttacker = team === BattleGroupTroopTypeEnum.ATTACK;
    showAsyncImage(this._fallen, FALLEN + (isAttacker ? 'right' : 'left'));
    this._fallen.node.position = onField(isAttacker ? BEYOND : -BEYOND, 0);
    this._flag.init(victor, team);
    const { node } = this._flag;
    stopTweens(node);
    node.opacity = 0;
    node.y = this._foot + DROP;
    tween(node).to(LANDING, { y: this._foot, opacity: 255 }, ease.sineIn).start();
  }
}

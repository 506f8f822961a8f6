import { UIItem } from '@/core/common/UIItem';
import { BattleGroupTroopTypeEnum } from '@/core/enum/BattleEnum';
import { ease, ref, Sprite, tween } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { LordFlag } from './LordFlag';
import { onField } from './onField';

const FALLEN = 'ui/scenes/battle_group/fallen/';
/** How far beyond the bridge the beaten lie. */
const BEYOND = 118;
const LANDING = 0.2;

/** A lane that is decided: the victor's flag stands on its bridge, and beyond it lie his foes. */
export class Aftermath extends UIItem {
  private _flag = ref(LordFlag, 'flag');
  private _fallen = ref(Sprite, 'fallen');

  override init(victor: string, team: BattleGroupTroopTypeEnum): void {
    const isAttacker = team === BattleGroupTroopTypeEnum.ATTACK;
    showAsyncImage(this._fallen, FALLEN + (isAttacker ? 'right' : 'left'));
    this._fallen.node.position = onField(isAttacker ? BEYOND : -BEYOND, 0);
    this._flag.init(victor, team);
    this.node.active = true;
    const { y } = this._flag.node;
    this._flag.node.y = y + 60;
    this._flag.node.opacity = 0;
    tween(this._flag.node).to(LANDING, { y, opacity: 255 }, ease.sineIn).start();
  }
}

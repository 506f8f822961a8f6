import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, stopTweens, tween } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { INK, QUALITY_INK } from '@/theme';
import type { ArmyData } from './ArmyData';
import { playback } from './playback';
import { strengthColour } from './strengthColour';

/** Seconds for which a loss is shown, and in which it fades. */
const SEEN = 0.4;
const SHRINKS = 0.15;
const BEATEN = 110;

/** Under an army: its name in the colour of its general, and how many soldiers are left; a beaten army's plate pales. */
export class ArmyPlate extends UIItem {
  private _name = ref(Label, 'name');
  private _blood = ref(Node, 'blood');
  private _lost = ref(Node, 'lost');

  private _fullWidth = 0;

  override onLoad(): void {
    super.onLoad();
    this._fullWidth = this._blood.width;
  }

  /** Shows an army that goes into battle: what it lacks then is no loss. */
  begin(army: ArmyData): void {
    this.show(army);
    stopTweens(this._lost);
    this._lost.width = this._blood.width;
  }

  show({ name, generalId, curSoldierNum, maxSoldierNum }: ArmyData): void {
    const quality = StaticData.instance.general.getGeneralById(generalId)?.qualityType ?? 0;
    const share = maxSoldierNum > 0 ? curSoldierNum / maxSoldierNum : 0;
    const width = this._fullWidth * share;
    this._name.text = name;
    this._name.node.color = QUALITY_INK[quality] ?? INK.cream;
    this.node.opacity = share > 0 ? 255 : BEATEN;
    this._blood.width = width;
    this._blood.color = strengthColour(share);
    stopTweens(this._lost);
    tween(this._lost)
      .delay(SEEN * playback.DELAY_SPEED)
      .to(SHRINKS, { width })
      .start();
  }
}

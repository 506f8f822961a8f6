/*
 * Shows one member's troop and flag, and starts them anew only when his general or soldier type
 * changes. Siege calls show at each refresh, and with undefined when it turns to another
 * stronghold; this resets the remembered ids, so that the same member marches in again there.
 */
import { UIItem } from '@/core/common/UIItem';
import { ease, Label, Node, ref, Sprite, stopTweens, tween } from '@/engine';
import { Troop } from '@/modules/formation/Troop';
import type { CrossBattlePlayer } from '@/network/protocol/ProtocolCrossBattle';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';

const RISE = 0.3;
/** Opacity of a member without a link. */
const AWAY = 120;

/** A member's men before the stronghold, behind the flag of their general. */
export class SiegeParty extends UIItem {
  /** Seconds that they wait for those who march before them. */
  delay = 0;
  /** The picture of their flag. */
  cloth = '';

  private _flag = ref(Node, 'flag');
  private _cloth = ref(Sprite, 'flag/cloth');
  private _letter = ref(Label, 'flag/letter');
  private _troop = ref(Troop, 'troop');

  private _generalId = 0;
  private _soldierId = 0;

  show(member: CrossBattlePlayer | undefined): void {
    const { generalId = 0, soldierId = 0 } = member?.general ?? {};
    // Set before the comparison below, so that a lost or regained link is seen even when the
    // general is the same.
    this.node.opacity = member?.offline ? AWAY : 255;
    if (generalId === this._generalId && soldierId === this._soldierId) {
      return;
    }
    this._generalId = generalId;
    this._soldierId = soldierId;
    // Cancels a march that still waits for its delay; it would otherwise raise the former
    // general's flag after the change.
    stopTweens(this.node);
    this._flag.active = false;
    this._troop.leave();
    const row = StaticData.instance.general.getGeneralById(generalId);
    if (row) {
      tween(this.node)
        .delay(this.delay)
        .call(() => this._march(row.name))
        .start();
    }
  }

  private _march(general: string): void {
    const { _flag: flag } = this;
    if (StaticData.instance.soldier.getSoldierById(this._soldierId)) {
      this._troop.show(this._generalId, this._soldierId);
    }
    // Array.from splits by code points, so a rare character made of two code units is not cut in
    // half.
    this._letter.text = Array.from(general)[0] ?? '';
    showAsyncImage(this._cloth, this.cloth);
    stopTweens(flag);
    flag.active = true;
    flag.scaleY = 0;
    tween(flag).to(RISE, { scaleY: flag.scaleX }, ease.backOut).start();
  }
}

/*
 * Writes up to two lines that set the drawings held against the same cost. The caller passes the
 * counts to show, and writeCount colours each of them; the component keeps no numbers itself, so
 * it has to be shown again after a change.
 */
import { ColorConfig } from '@/core/config/ColorConfig';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Component, Node, RichText, ref } from '@/engine';
import { COMMON_EXCLUSIVE_WEAPON_ID } from '@/rules/exclusiveWeapons';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';
import { StringUtil } from '@/utils/StringUtil';

/** Price of a weapon's next rank: its own drawings, and the common ones that can replace them. */
export class DrawingCosts extends Component {
  private _own = ref(Node, 'r0');
  private _ownName = ref(RichText, 'r0/lb_name');
  private _ownCount = ref(RichText, 'r0/lb_num');
  private _commonName = ref(RichText, 'r1/lb_name');
  private _commonCount = ref(RichText, 'r1/lb_num');

  show(drawingId: number, cost: number, held: ReadonlyMap<number, number>): void {
    // A drawing missing from the map counts as 0 held.
    const write = (id: number) => writeCount(held.get(id) ?? 0, cost);
    // If the weapon takes the common drawing itself, the first line is hidden, or the same count
    // would stand there twice.
    this._own.active = drawingId !== COMMON_EXCLUSIVE_WEAPON_ID;
    if (this._own.active) {
      const row = StaticData.instance.exclusiveWeaponDrawing.getItemById(drawingId);
      this._ownName.text = row?.name ?? '';
      this._ownCount.text = write(drawingId);
    }
    this._commonName.text = getText('exWeapon.text49');
    this._commonCount.text = write(COMMON_EXCLUSIVE_WEAPON_ID);
  }

  /** Shows where drawings can be got. */
  onWay(): void {
    UIManager.instance.open(ViewModule.RES_WAY_VIEW, REWARD_GOODS_TYPE.EX_DRAWING);
  }
}

function writeCount(count: number, cost: number): string {
  // Exactly enough is already green: 5 held for a cost of 5 is green, 4 is red.
  const color = count >= cost ? ColorConfig.GREEN : ColorConfig.RED;
  return `<underline>${StringUtil.rich(outOf(count, cost), color)}</underline>`;
}

import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { UIItem } from '@/core/common/UIItem';
import { addCopy, Label, Node, prefabRef, ref } from '@/engine';
import type { CrossBattleFlagDroped } from '@/network/protocol/ProtocolCrossBattle';
import { getText } from '@/utils/getText';
import { DropFlagItem } from './DropFlagItem';

/** The flags of one object of a raid. */
export class DropNpcFlagItem extends UIItem {
  _flagPfb = prefabRef();

  private _title = ref(Label, 'title');
  private _noDrop = ref(Node, 'no_drop');
  private _dropLayout = ref(Node, 'drops/view/content');

  /** @param index of the object that names itself; less than 0 where the screen does */
  refresh(drops: readonly CrossBattleFlagDroped[], index: number): void {
    const { instance: raid } = CrossBattle;
    this._title.text =
      index < 0 ? getText('crossBattle.text50') : (raid.getRaidObjectByIndex(index)?.name ?? '');
    this._noDrop.active = drops.length === 0;
    // An answer may come twice.
    this._dropLayout.destroyChildren();
    for (const drop of drops) {
      this._addFlag().init(drop);
    }
  }

  /** Shows the possible finds at an object. */
  updateByIdent(ident: number): void {
    const row = CrossBattle.instance.getRaidObjectByIdent(ident);
    if (!row) {
      return;
    }
    this._title.text = row.name;
    for (const { value } of row.Reward) {
      this._addFlag().initNormal(Number(value));
    }
  }

  private _addFlag(): DropFlagItem {
    return addCopy(this._dropLayout, this._flagPfb, DropFlagItem);
  }
}

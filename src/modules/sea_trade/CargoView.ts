/*
 * Keeps the goods and amounts of the holds in step with the saved setting. Its field `s1` is the
 * source: `_choose` writes it, `_save` stores it, reads it back into `_goodChoice` and
 * `_goodChoiceNum`, and redraws from these two. Subclasses supply the nodes and draw the goods for
 * the first time themselves, since `onLoad` here only reads the setting and shows the switch.
 */
import { Account } from '@/cache/account/Account';
import { AssistantData } from '@/cache/assistant/AssistantData';
import type { Payload } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import type { Node, PointerInput } from '@/engine';
import { choicesOf, findGoods, HOLDS, type Load, piecesOf } from '@/rules/seaTrade';
import { picturePath } from '@/static_data/picturePath';
import type { SeaTradeGoodsRow } from '@/static_data/SeaTradeGoodsJson';
import { INK } from '@/theme';
import { Ware } from './Ware';

/**
 * Choice of the fleet's goods, and the switch for automatic voyages. Every change is saved at once.
 */
export abstract class CargoView extends UIView {
  /** The holds, each with its goods. */
  protected abstract readonly _setList: Node;
  protected abstract readonly _switch: Node;

  /**
   * Stands in until `_readSetting` finds the account's own setting, and stays in use if there is
   * none.
   */
  protected _settingConfig = new AssistantData(ASSISTANT_TYPE.SEATRADE);
  /** Kind of goods and number of steps in each hold. */
  protected readonly _goodChoice: number[] = Array(HOLDS).fill(0);
  protected _goodChoiceNum: number[] = Array(HOLDS).fill(1);

  /**
   * The hold that carries the mark at present, or `null`.
   */
  private _selectItem: Node | null = null;

  protected get _setNodes(): readonly Node[] {
    return this._setList.children;
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.SEA_CHOOSE_GOOD_ITEM, this._onGoodItemChoose);
    this._readSetting();
  }

  onSwitch(): void {
    this._settingConfig.isOpen = !this._settingConfig.isOpen;
    this._save();
  }

  // The setting

  protected _readSetting(): void {
    const { assistant, seaTradeInfo } = Account.get().role;
    this._settingConfig =
      assistant.getSettingInfoById(ASSISTANT_TYPE.SEATRADE) ?? this._settingConfig;
    const rows = seaTradeInfo.goods;
    for (const [hold, { goods, steps }] of choicesOf(this._settingConfig.s1).entries()) {
      this._goodChoiceNum[hold] = steps;
      // Goods that are not on sale are replaced here, so `_goodChoice` can differ from what `s1`
      // says until the next choice is saved.
      this._goodChoice[hold] = findGoods(rows, goods)?.ident ?? this._knownGoods(rows, hold);
    }
    this._showSwitch();
  }

  /** Index of the wished goods; missing ones leave the hold unchanged. */
  private _knownGoods(rows: readonly SeaTradeGoodsRow[], hold: number): number {
    // The goods the hold had before come first, then the first row on sale, and 0 if nothing is on
    // sale.
    const known = rows.find(({ ident }) => ident === this._goodChoice[hold]) ?? rows[0];
    return known?.ident ?? 0;
  }

  protected _choose(goods: readonly number[], steps: readonly number[]): void {
    // Goods and steps alternate in one flat list: goods 3 and 5 with steps 1 and 2 become 3, 1, 5,
    // 2. `steps` therefore needs an entry for each hold.
    this._settingConfig.s1 = goods.flatMap((ident, hold) => [ident, steps[hold]]);
    this._save();
  }

  private _save(): void {
    Account.get().role.assistant.saveSettingData();
    // Read back before drawing, because the holds are drawn from the two arrays and not from the
    // setting.
    this._readSetting();
    this._showGoods();
  }

  private _showSwitch(): void {
    for (const [name, isShown] of [
      ['open', this._settingConfig.isOpen],
      ['close', !this._settingConfig.isOpen],
    ] as const) {
      const state = this._switch.find(name);
      if (state) {
        state.active = isShown;
      }
    }
  }

  // The holds

  protected _rowOf(hold: number): SeaTradeGoodsRow | undefined {
    return Account.get().role.seaTradeInfo.goods.find(
      ({ ident }) => ident === this._goodChoice[hold],
    );
  }

  protected get _loads(): Load[] {
    // Holds without known goods or with 0 steps drop out, so a position in the result is not the
    // number of a hold.
    return this._goodChoiceNum.flatMap((steps, hold) => {
      const row = this._rowOf(hold);
      return row && steps > 0 ? { row, steps } : [];
    });
  }

  protected _showGoods(): void {
    for (const [hold, node] of this._setNodes.entries()) {
      const row = this._rowOf(hold);
      writeText(node, 'name', row?.name ?? '');
      writeText(node, 'value', piecesOf(this._goodChoiceNum[hold]));
      node.find('icon')?.getComponent(Ware)?.show(picturePath(row?.icon));
    }
  }

  onSlot(_event: PointerInput, hold: string): void {
    this._mark(Number(hold));
    UIManager.instance.open(ViewModule.AUTO_SEA_GOOD_CHOOSE, Number(hold));
  }

  protected _mark(hold: number): void {
    // The old mark has to go before `_selectItem` changes, or it would stay lit. A number without
    // a node leaves nothing marked.
    this._showMark(false);
    this._selectItem = this._setNodes[hold] ?? null;
    this._showMark(true);
  }

  private _showMark(isMarked: boolean): void {
    const border = this._selectItem?.find('border');
    const name = this._selectItem?.find('name');
    if (border) {
      border.active = isMarked;
    }
    if (name) {
      name.color = isMarked ? INK.gold : INK.cream;
    }
  }

  /** New goods come in the amount that the first hold has. */
  private _onGoodItemChoose(entries: Payload<EventEnum.SEA_CHOOSE_GOOD_ITEM>): void {
    const goods = [...this._goodChoice];
    const steps = [...this._goodChoiceNum];
    for (const { index, ident } of entries) {
      goods[index] = Number(ident);
      // With steps 3 and 1, new goods in the second hold come with 3 steps; if the first hold has
      // 0, they come with 1.
      steps[index] = steps[0] > 0 ? steps[0] : 1;
    }
    // All entries are gathered first, so one event saves only once.
    this._choose(goods, steps);
  }
}

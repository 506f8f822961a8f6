/*
 * Lets the player pick a flag on one of two pages and asks the server to make it. Every change of
 * page or choice ends in `_choose`, which redraws the choices and the cost, so `_chosen`, the
 * marked choice and the price stay in step. The answer to the request isn't handled here; this
 * view only listens for changed resources to refresh the cost.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, Label, type PointerInput, RichText, ref, refs, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { BattleFlagComposeRow } from '@/static_data/BattleFlagComposeJson';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { FlagChoice } from './FlagChoice';

const TOTAL_INDEX_COUNT = 2;
const MET = 0x66ff33;
const UNMET = 0xff667c;

/** Makes battle flags out of cloth: plain ones on the first page, those of commanders on the second. */
export class EquipmentFlagComposePopView extends UIView {
  _choices = refs(FlagChoice);

  private _pageLb = ref(Label, 'container/selcet_node/label');
  private _leftBtn = ref(Button, 'container/selcet_node/left_btn');
  private _rightBtn = ref(Button, 'container/selcet_node/right_btn');
  private _costIcon = ref(Sprite, 'container/cost_node/sp');
  private _cost = ref(RichText, 'container/cost_node/rt');

  /** Number of the page, from 1. */
  private _page = 1;
  private _chosen: BattleFlagComposeRow | null = null;

  override start(): void {
    super.start();
    this.on(EventEnum.GENERAL_FEAST_RESOURCES_INFO, this._showCost);
    this._showPage(1);
  }

  onLeft(): void {
    this._showPage(this._page - 1);
  }

  onRight(): void {
    this._showPage(this._page + 1);
  }

  /**
   * The tapped choice carries its own row, so no place has to be worked out from the node.
   */
  onChoose({ currentTarget }: PointerInput): void {
    this._choose(currentTarget.getComponent(FlagChoice)?.row ?? null);
  }

  onCompose(): void {
    const row = this._chosen;
    if (!row) {
      return;
    }
    // Cloth equal to the cost is enough: 100 of 100 goes through, 99 stops here with a warning and
    // sends nothing.
    if (row.cost > Account.get().role.cloth) {
      warn('equip.flag.cloth');
      return;
    }
    ask(
      Protocol.C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE,
      { ident: row.ident },
      Protocol.S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE,
    );
  }

  /**
   * Depends on `_page`, which must be set before the rows are read.
   */
  private get _rows(): BattleFlagComposeRow[] {
    const rows = Object.values(StaticData.instance.battleFlagCompose.json);
    return rows.filter(({ page }) => page === this._page);
  }

  /**
   * Doesn't check its range. The buttons do that: on page 1 the left one is off, on page 2 the
   * right one. A new page starts with its first row chosen, or with none if it is empty.
   */
  private _showPage(page: number): void {
    this._page = page;
    this._pageLb.text = getText(`equip.flag.page${page}`);
    this._leftBtn.interactable = page > 1;
    this._rightBtn.interactable = page < TOTAL_INDEX_COUNT;
    this._choose(this._rows[0] ?? null);
  }

  private _choose(row: BattleFlagComposeRow | null): void {
    this._chosen = row;
    const rows = this._rows;
    // Choices beyond the last row get undefined and hide themselves. Rows are compared by
    // identity, which works because they come from the same table each time.
    this._choices.forEach((choice, place) => {
      choice.show(rows[place], rows[place] === row);
    });
    this._showCost();
  }

  private _showCost(): void {
    // Without a chosen row the cost falls back to 0, so the line reads as met.
    const { cost = 0, costType = 0 } = this._chosen ?? {};
    const { cloth } = Account.get().role;
    const icon = StaticData.instance.types.getCostTypeById(costType)?.icon96;
    showAsyncImage(this._costIcon, picturePath(icon));
    const have = StringUtil.rich(inShort(cloth), cloth < cost ? UNMET : MET);
    this._cost.text = `${have}/${cost}`;
  }
}

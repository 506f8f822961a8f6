/*
 * Lists up to twenty donors of one nation in two columns, and below them what the player himself
 * gave. `show` brings the data of a period and `_onTurn` changes the nation; both end in
 * `_refresh`, which redraws from `_rank` and `_nation`. Enabling the panel only picks the nation,
 * so `show` has to follow before anything new is seen.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import type { SacrificeCountryRankData } from '@/static_data/SacrificeCountryRankData';
import { getText } from '@/utils/getText';
import { SacrificeRankSelfItem } from './SacrificeRankSelfItem';

const NATIONS = [COUNTRY_TYPE.SHU, COUNTRY_TYPE.WU, COUNTRY_TYPE.WEI];
/** Number of donors in each of the two columns. */
const ROWS = 10;

/** Greatest donors of each nation, with the player's own rank. */
export class SacrificeRankSelfPanel extends UIItem {
  _rowPrefab = prefabRef();

  private _nationName = ref(Label, 'nationBar/nationName');
  private _left = ref(Node, 'rankLeft');
  private _right = ref(Node, 'rankRight');
  private _donateLb = ref(Label, 'own/donateLb');
  private _rankLb = ref(Label, 'own/rankLb');
  private _empty = ref(Node);

  private _rank?: SacrificeCountryRankData;
  /** Index of the shown nation. */
  private _nation = 0;

  /**
   * A player whose country is not among the three starts with the first one.
   */
  override onEnable(): void {
    this._nation = Math.max(0, NATIONS.indexOf(Account.get().role.countryId));
  }

  _onTurn(_touch: unknown, direction: string): void {
    // Adding the length keeps the remainder from being negative: from 0 with direction -1, (0 - 1
    // + 3) % 3 is 2.
    this._nation = (this._nation + Number(direction) + NATIONS.length) % NATIONS.length;
    this._refresh();
  }

  show(rank: SacrificeCountryRankData | undefined): void {
    this._rank = rank;
    this._refresh();
  }

  private _refresh(): void {
    const nation = NATIONS[this._nation];
    const donors = this._rank?.rankOf(nation) ?? [];
    this._nationName.text = getText(`prefight.country${nation}`);
    this._empty.active = donors.length === 0;
    // All places are visited, not just the filled ones, so that rows left from a longer list are
    // hidden.
    for (let place = 0; place < 2 * ROWS; place++) {
      const row = this._rowAt(place);
      const donor = donors[place];
      row.node.active = donor !== undefined;
      if (donor) {
        row.loadData(donor.rank, donor.name, donor.point);
      }
    }
    this._showOwn();
  }

  /**
   * Place 13 is row 3 of the right column. Missing rows are made on demand, and this works because
   * places are asked for in ascending order: a new child then lands at just the index that was
   * missing.
   */
  private _rowAt(place: number): SacrificeRankSelfItem {
    const column = place < ROWS ? this._left : this._right;
    const index = place % ROWS;
    if (!column.children[index]) {
      column.addChild(instantiate(this._rowPrefab));
    }
    const node = column.children[index];
    return node.getComponent(SacrificeRankSelfItem) ?? node.addComponent(SacrificeRankSelfItem);
  }

  /**
   * Shows the player's own gifts; those of the present period are known even if he is not listed.
   */
  private _showOwn(): void {
    const { role } = Account.get();
    // The search uses the player's own country, whichever nation is on view.
    const own = this._rank?.rankOf(role.countryId).find(({ accid }) => accid === role.accId);
    const isNow = this._rank === role.sacrifice.curRankData;
    this._donateLb.text = own?.point ?? (isNow ? role.sacrifice.sacrificeAddNum : 0);
    this._rankLb.text = own?.rank ?? getText('borrow.arrow.rank.none');
  }
}

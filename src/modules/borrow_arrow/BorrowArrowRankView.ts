/*
 * Shows the merit ranking and the player's own place in it. The player's name and flag are known
 * at once, while the rows, his rank and his merit come with the answer to the request made at the
 * end of loading. The list starts empty and fills its row nodes through a callback whenever it is
 * given new data.
 */
import { Account } from '@/cache/account/Account';
import { ArenaCountry } from '@/config/CountryConfig';
import { ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { UIView } from '@/core/common/UIView';
import { instantiate, Label, Node, Picture, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { CrossRankInfo } from '@/network/protocol/ProtocolBorrowArrow';
import { withoutExtension } from '@/static_data/picturePath';
import { getText } from '@/utils/getText';
import { BorrowArrowRankItem } from './BorrowArrowRankItem';

/** Whose arrows have brought most merit, on all servers. */
export class BorrowArrowRankView extends UIView {
  _itemPrefab = prefabRef();

  private _list = ref(ReuseScrollCtl, 'panel/list');
  private _empty = ref(Node, 'panel/empty');
  private _selfRank = ref(Label, 'panel/own/self_rank');
  private _selfName = ref(Label, 'panel/own/self_name');
  private _selfCountry = ref(Picture, 'panel/own/self_country');
  private _selfValue = ref(Label, 'panel/own/self_value');

  override onLoad(): void {
    super.onLoad();
    const { accName, countryId } = Account.get().role;
    // Hidden until the answer is there, so the list is not called empty while it is still being
    // fetched.
    this._empty.active = false;
    this._selfName.text = accName;
    this._selfCountry.path = withoutExtension(ArenaCountry.getCountryFlag(countryId));
    const rows = new ScrollReuseData([], (node, row: CrossRankInfo) => {
      const item = node.getComponent(BorrowArrowRankItem);
      // Nodes may have shown another rank before, so the medal is set again before the row is
      // filled.
      item?.init(row.rank);
      item?.refresh(row);
    });
    rows.subItem = instantiate(this._itemPrefab);
    // The copy that serves as the pattern for rows is made here, so it is also destroyed here,
    // together with the view.
    this.atEnd(() => rows.subItem?.destroy());
    this._list.createScroll(rows);
    // The listener is in place before the request goes out, so the answer cannot be missed.
    this.hear(Protocol.S_2_C_BORROW_ARROWS_RANK, this._onRank);
    this.watch(Protocol.C_2_S_BORROW_ARROWS_Rank);
  }

  onClose(): void {
    this.disposeSelf();
  }

  private _onRank({ selfRank, selfValue, rankInfos }: Answers['S_2_C_BORROW_ARROWS_RANK']): void {
    this._list.refreshScroll(rankInfos);
    this._empty.active = rankInfos.length === 0;
    // A rank of 0 or less means that the player is not ranked, and a text takes the place of the
    // number.
    this._selfRank.text = selfRank > 0 ? selfRank : getText('borrow.arrow.rank.none');
    this._selfValue.text = getText('borrow.arrow.rank.military', selfValue || '--');
  }
}

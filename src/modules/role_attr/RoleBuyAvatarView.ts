/*
 * Offers portraits for gold in groups by VIP level and sends the purchase once the player agrees.
 * `start` builds the groups from the static table without the kinds given to `init`, so `init` has
 * to come first. Taps inside a group come back to `onAvatarChoose`. A bought portrait is marked
 * when UPDATE_MASTER_BUY_AVATAR brings the rows, not by the request itself.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { GeneralAvatarTypeEnum } from '@/core/enum/GeneralEnum';
import { instantiate, prefabRef, ref, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { PRICE_OF_PORTRAIT } from '@/rules/portraits';
import type { MajestyHeadRow } from '@/static_data/MajestyHeadJson';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import type { AvatarScreen } from './AvatarEntry';
import { RoleAvatarGroupView } from './RoleAvatarGroupView';
import type { RoleAvatarItemView } from './RoleAvatarItemView';

/** Portraits for gold, grouped by the VIP level that they need. */
export class RoleBuyAvatarView extends UIView implements AvatarScreen {
  _groupPrefab = prefabRef();

  private _list = ref(ScrollView);

  /** Kinds that cost nothing. */
  private _freeKinds: readonly number[] = [];
  private readonly _groups: RoleAvatarGroupView[] = [];

  /**
   * Without an argument no kind is treated as free, and all kinds above GREEN_GENERAL are offered.
   */
  override init(freeKinds: readonly number[] = []): void {
    this._freeKinds = freeKinds;
  }

  override start(): void {
    super.start();
    const { masterBuyAvatarList, masterBoxAvatarList } = Account.get().role.master;
    this.on(EventEnum.UPDATE_MASTER_BUY_AVATAR, this._markGot);
    const rows = this._rowsForSale();
    // A set keeps the order of insertion and the rows are sorted, so levels 0, 0, 3, 5 give the
    // groups 0, 3 and 5 in rising order.
    for (const level of new Set(rows.map((row) => row.level))) {
      this._addGroup(
        level,
        rows.filter((row) => row.level === level),
      );
    }
    // Must follow the loop, because marks reach just the groups that exist by then. Portraits from
    // chests count as owned too.
    this._markGot([...masterBuyAvatarList, ...masterBoxAvatarList]);
  }

  /** Asks before it buys the portrait that was tapped. */
  onAvatarChoose({ isGot, ident, vipLevel }: RoleAvatarItemView): void {
    // Ownership is tested first, so an owned portrait is never answered with a demand for a VIP
    // level.
    if (isGot) {
      warn('master.avatar.got');
      return;
    }
    if (Account.get().role.vipLevel < vipLevel) {
      warn('master.avatar.needvip', vipLevel);
      return;
    }
    const name = StaticData.instance.majestyHead.getItemById(ident)?.name ?? '';
    const question = new MessageBoxOption(getText('master.avatar.buy', PRICE_OF_PORTRAIT, name));
    // The price goes into the text of the question and, as a number, into the question itself.
    question.cost = PRICE_OF_PORTRAIT;
    question.success = () => {
      ask(Protocol.C_2_S_MASTER_IMG_BUY, { img_id: ident }, Protocol.S_2_C_MASTER_IMG_BUY);
    };
    MessageBox.Show(question);
  }

  private _rowsForSale(): MajestyHeadRow[] {
    // `Object.values` and the filters make new arrays, so sorting leaves the static table in its
    // own order. Rows of the same level keep their order among themselves.
    return Object.values(StaticData.instance.majestyHead.json)
      .filter(({ type }) => type > GeneralAvatarTypeEnum.GREEN_GENERAL)
      .filter(({ type }) => !this._freeKinds.includes(type))
      .sort((a, b) => a.level - b.level);
  }

  private _addGroup(level: number, rows: readonly MajestyHeadRow[]): void {
    const group = instantiate(this._groupPrefab).getComponent(RoleAvatarGroupView);
    // A template without the group component adds nothing, and its level is left out.
    if (!group) {
      return;
    }
    group.level = level;
    // Level 0 gets the title for everyone, without a number.
    group.title = level > 0 ? getText('master.avatar.group', level) : getText('master.avatar.all');
    for (const { icon, type, ident } of rows) {
      group.addChild(this, picturePath(icon), type, ident, level);
    }
    this._list.content?.addChild(group.node);
    this._groups.push(group);
  }

  private _markGot(rows: readonly MajestyHeadRow[]): void {
    // Each id is offered to each group, since the row alone does not say which group shows it.
    // Marks are added here and not taken away.
    for (const { ident } of rows) {
      for (const group of this._groups) {
        group.setGot(ident);
      }
    }
  }
}

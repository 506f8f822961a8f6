/*
 * Gathers portraits from five sources into one scroll list and asks the server to wear the chosen
 * one. Each source puts its finished list into `_lists`, and `_show` waits until all five are
 * there and the scroll view has loaded, so the order of arrival does not matter. `start` supplies
 * four of them from the cache, and `_onKinds` adds 'privilege' from the server's answer. Once a
 * list is shown, `_onListed` puts the marks and the player's choice back.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { GeneralAvatarTypeEnum } from '@/core/enum/GeneralEnum';
import { QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { MajestyHeadRow } from '@/static_data/MajestyHeadJson';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import type { AvatarEntry, AvatarScreen } from './AvatarEntry';
import { RoleAvatarItemView } from './RoleAvatarItemView';

/**
 * GREEN_GENERAL also serves as a border: kinds above it are looked up in `majestyHead`, the others
 * among the generals.
 */
const { INIT_GENERAL, GREEN_GENERAL } = GeneralAvatarTypeEnum;

/** Sources of portraits, in display order. */
const SOURCES = ['initial', 'bought', 'chest', 'privilege', 'generals'] as const;
/**
 * Taken from the array, so a source added there must also be given a list, or `_show` goes on
 * waiting.
 */
type Source = (typeof SOURCES)[number];

/** Seconds until a list that cannot be shown yet is tried again. */
const RETRY_TIME = 50;

/** Choice of the player's portrait. */
export class RoleAvatarView extends UIView implements AvatarScreen {
  private _body = ref(SuperScrollView, 'container/content/body');
  private _tips = ref(Label, 'container/content/tips');

  /** Finished lists by source; a source without portraits has an empty one. */
  private readonly _lists = new Map<Source, AvatarEntry[]>();
  /** The kinds of portraits that the server offers. */
  private _kinds: readonly number[] = [];
  /**
   * Points to an item of the list on display, so it has to be looked up again after each new list.
   */
  private _chosen: RoleAvatarItemView | null = null;

  override start(): void {
    super.start();
    const { master, initGeneralId } = Account.get().role;
    // The rows of both events replace the whole list of their source; they are not added to it.
    this.on(EventEnum.UPDATE_MASTER_BOX_AVATAR, (rows) => this._replace('chest', rows));
    this.on(EventEnum.UPDATE_MASTER_BUY_AVATAR, (rows) => this._replace('bought', rows));
    this.on(EventEnum.UPDATE_MASTER_AVATAR_SUCCESS, this._markInUse);
    this.hear(Protocol.S_2_C_MASTER_LOAD_HEAD_PORTRAIT, this._onKinds);
    this.watch(Protocol.C_2_S_MASTER_LOAD_HEAD_PORTRAIT);
    // These four lists are stored without calling `_show`, since 'privilege' is normally still
    // missing and `_onKinds` shows them all together.
    this._lists.set('initial', [this._ofGeneral(INIT_GENERAL, initGeneralId)]);
    this._lists.set('generals', this._ofGenerals());
    this._lists.set('bought', master.masterBuyAvatarList.map(this._ofRow));
    this._lists.set('chest', master.masterBoxAvatarList.map(this._ofRow));
  }

  onAvatarChoose(item: RoleAvatarItemView): void {
    // One pass over the items marks the tapped one and clears the mark of the one chosen before.
    for (const other of this._items) {
      other.selected = other === item;
    }
    this._chosen = item;
    this._tips.text = describe(item);
  }

  onConfirm(): void {
    const { imgType, imgId } = Account.get().role.master;
    if (!this._chosen) {
      warn('master.system.text8');
      return;
    }
    const { imgType: img_type, ident: img_id, vipLevel } = this._chosen;
    // Wearing the same portrait again is stopped here, without a request. Kind and id are compared
    // together.
    if (img_type === imgType && img_id === imgId) {
      warn('master.system.text9');
      return;
    }
    const wish = { img_type, img_id };
    ask(Protocol.C_2_S_MASTER_SET_HEAD_PORTRAIT, wish, Protocol.S_2_C_MASTER_SEND_IMG, {
      // The answer is checked against the wished id, and a difference is reported just for
      // portraits with a VIP level.
      onAnswer: (worn) => {
        // After a refusal the server names the old one.
        if (vipLevel > 0 && worn.img_id !== img_id) {
          warn('master.avatar.needvip', vipLevel);
        }
      },
    });
  }

  /** Buys a portrait. */
  onBuy(): void {
    // The buying screen takes these as free kinds and leaves them out of its offer.
    UIManager.instance.open(ViewModule.ROLE_BUY_AVATAR_VIEW, this._kinds);
  }

  // The lists

  private _onKinds({ portrait_type }: Answers['S_2_C_MASTER_LOAD_HEAD_PORTRAIT']): void {
    this._kinds = portrait_type;
    // Kinds up to GREEN_GENERAL are dropped because portraits of generals come from the 'initial'
    // and 'generals' lists, not from `majestyHead`.
    const ownKinds = portrait_type.filter((kind) => kind > GREEN_GENERAL);
    const { majestyHead } = StaticData.instance;
    const rows = ownKinds.flatMap((kind) => majestyHead.getAvatarByType(kind));
    this._lists.set('privilege', rows.map(this._ofRow));
    this._show();
  }

  private _replace(source: Source, rows: readonly MajestyHeadRow[]): void {
    // Read before the new list is stored, as afterwards it would be true in each case. A source
    // that had no list yet is stored without a redraw.
    const isShown = this._lists.has(source);
    this._lists.set(source, rows.map(this._ofRow));
    if (isShown) {
      this._show();
    }
  }

  private _ofGenerals(): AvatarEntry[] {
    // The comparison is strict, so generals of QUALITY_2 itself are left out.
    return Account.get()
      .role.general.allGenerals.filter(({ quality_type }) => quality_type > QUALITY_TYPE.QUALITY_2)
      .map(({ id }) => this._ofGeneral(GREEN_GENERAL, id));
  }

  private _ofGeneral(type: GeneralAvatarTypeEnum, ident: number): AvatarEntry {
    // The final 0 is the VIP level: portraits of generals need none.
    return this._getIconData(Formula.generalIcon(type, ident) ?? '', type, ident, 0);
  }

  /**
   * An arrow function in a field keeps `this`, so it can be handed to `map` as it is.
   */
  private readonly _ofRow = ({ icon, type, ident, level }: MajestyHeadRow): AvatarEntry =>
    this._getIconData(picturePath(icon), type, ident, level);

  private _getIconData(avatar: string, type: number, ident: number, level: number): AvatarEntry {
    return { parent: this, avatar, type, ident, vip_level: level };
  }

  private readonly _show = (): void => {
    // Events can call this while a retry is pending; cancelling it avoids a second rebuild later.
    // That works because the field gives the scheduler the same function each time.
    this.unschedule(this._show);
    // With four of the five lists present this still waits. An empty list counts as present, so a
    // source without portraits does not block the others.
    if (this._lists.size < SOURCES.length || !this._body.isLoadingFinished) {
      console.log('RoleAvatarView: the portraits are not complete yet');
      this.scheduleOnce(this._show, RETRY_TIME);
      return;
    }
    this._body.releaseAllItem();
    // Joins the lists in the order of SOURCES, whatever order they arrived in.
    const entries = SOURCES.flatMap((source) => this._lists.get(source) ?? []);
    void this._body.setData(entries, true, () => this._onListed());
  };

  /** A new list keeps the player's choice, as long as he may still wear it. */
  private _onListed(): void {
    this._markInUse();
    // Without a choice both values are undefined and match no item.
    const { imgType, ident } = this._chosen ?? {};
    const item = this._items.find((one) => one.imgType === imgType && one.ident === ident);
    // Cleared before the choice is made again, so a portrait that has left the list does not stay
    // chosen behind an empty tip.
    this._chosen = null;
    this._tips.text = '';
    if (item) {
      this.onAvatarChoose(item);
    }
  }

  private get _items(): RoleAvatarItemView[] {
    return this._body.node.getComponentsInChildren(RoleAvatarItemView);
  }

  private _markInUse(): void {
    const { imgType, imgId } = Account.get().role.master;
    for (const item of this._items) {
      item.inUse = item.imgType === imgType && item.ident === imgId;
    }
  }
}

/** Whose portrait it is, and who may wear it. */
function describe({ imgType, ident, vipLevel }: RoleAvatarItemView): string {
  const { majestyHead, general } = StaticData.instance;
  // The kind decides which table knows the id, so an id must not be looked up without its kind. An
  // unknown id gives an empty name.
  const table = imgType > GREEN_GENERAL ? majestyHead : general;
  const name = table.getItemById(ident)?.name ?? '';
  return vipLevel > 0 ? getText('master.avatar.vip', name, vipLevel) : name;
}

/*
 * Holds the two sides of an inheritance, previews the returns and sends the request. Each side is
 * filled by an event from the chooser; once both are known, a new InvestmentLoad is made for the
 * leaving general and his data are requested. The answers go into that load, and _showReturns
 * draws the list as soon as it is complete. onInheritClick asks for confirmation and sends the
 * token with both ids, and the success event closes the view and shows the returns once more.
 */
import { Account } from '@/cache/account/Account';
import type { Payload } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Label, prefabRef, ref, ScrollView, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { inheritanceReturns, type Return } from '@/rules/generalReturns';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { plainText } from '@/utils/plainText';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { checkCanEducate } from './checkCanEducate';
import { describeReturn } from './describeReturn';
import { InheritType } from './InheritChooseGeneralView';
import { InheritReturnItem } from './InheritReturnItem';
import { InvestmentLoad } from './InvestmentLoad';

/** The item whose value is the share that comes back. */
const TOKEN = 842;
/** Order of the returns, the most valuable first. */
const ORDER: Partial<Record<Kind, number>> = {
  [Kind.EX_DRAWING]: -3,
  [Kind.EW_STONE]: -2,
  [Kind.SKILL_CARD]: -1,
};

/** Lets one general leave for good and another one take his place, and shows what comes back for it. */
export class UseInheritTokenView extends View {
  _returnItem = prefabRef();

  private _leftHead = ref(Sprite, 'container/left/head');
  private _leftBorder = ref(Sprite, 'container/left/border');
  private _leftName = ref(Label, 'container/left/name');
  private _leftLevel = ref(Label, 'container/left/level');
  private _rightHead = ref(Sprite, 'container/right/head');
  private _rightBorder = ref(Sprite, 'container/right/border');
  private _rightName = ref(Label, 'container/right/name');
  private _rightLevel = ref(Label, 'container/right/level');
  private _returnTips = ref(Label, 'container/returnTips');
  private _scroll = ref(ScrollView, 'container/scroll');

  private _itemData!: EquipmentData;
  /** Returned share in percent. */
  private _returnRate = 100;
  /**
   * For both sides, 0 means that nobody has been chosen yet.
   */
  private _demotionGeneralId = 0;
  private _inheritGeneralId = 0;
  /**
   * Null until both sides are chosen. Answers that come earlier find no load and are dropped.
   */
  private _load: InvestmentLoad | null = null;
  private _returns: readonly Return[] = [];

  override init(token: EquipmentData): void {
    this._itemData = token;
  }

  override onLoad(): void {
    super.onLoad();
    // The share comes from the static row of the item, not from the token passed to init; without
    // a row it is 0 percent.
    this._returnRate = StaticData.instance.equipment.getItemById(TOKEN)?.effectValue ?? 0;
    this._returnTips.text = getText('inherit.text2', `${this._returnRate}%`, '100%');
    this.on(EventEnum.INHERIT_GENERAL_SELECT, this._onInheritGeneralSelectEvent);
    this.on(EventEnum.ON_INHERIT_GENERAL_SUCCESS, this.inheritSucessEvent);
    this.on(EventEnum.EXCLUSIVE_WEAPON_LOAD_SUCCESS, () => {
      this._load?.takeWeapons();
      this._showReturns();
    });
    this.hear(Protocol.S_2_C_GENERAL_REINFORCED_SOLDIER, (answer) => {
      this._load?.takeSoldiers(answer);
      this._showReturns();
    });
    this.hear(Protocol.S_2_C_GENERAL_EPIPHANY_INFO, (answer) => {
      this._load?.takeInsight(answer);
      this._showReturns();
    });
    this.hear(Protocol.S_2_C_LOAD_REWARD_GENERAL_INFO, (answer) => {
      this._load?.takeFeast(answer);
      this._showReturns();
    });
  }

  // Choosing

  onChoose(_event: unknown, side: string): void {
    // The side comes as text and is turned into a value of InheritType: "0" opens the choice of
    // the general who leaves, "1" that of his successor.
    UIManager.instance.open(ViewModule.INHERIT_CHOOSE_GENERAL_VIEW, Number(side));
  }

  onNotice(): void {
    UIManager.instance.open(ViewModule.INHERIT_NOTICE_VIEW);
  }

  private _onInheritGeneralSelectEvent({
    type,
    generalId,
  }: Payload<EventEnum.INHERIT_GENERAL_SELECT>): void {
    const isLeaving = type === InheritType.DEMOTION;
    if (isLeaving) {
      this._demotionGeneralId = generalId;
    } else {
      this._inheritGeneralId = generalId;
    }
    this._showGeneral(isLeaving, generalId);
    // Waits for both sides, in either order. After that, each new choice on either side starts a
    // new request, because the returns depend on the successor as well.
    if (this._demotionGeneralId && this._inheritGeneralId) {
      this._request();
    }
  }

  private _showGeneral(isLeaving: boolean, id: number): void {
    const row = StaticData.instance.general.getGeneralById(id);
    if (!row) {
      return;
    }
    const [head, border, name, level] = isLeaving
      ? [this._leftHead, this._leftBorder, this._leftName, this._leftLevel]
      : [this._rightHead, this._rightBorder, this._rightName, this._rightLevel];
    showAsyncImage(head, picturePath(row.icon));
    const frame = `${VexaPath.GENERAL_QUALITY_COMMON}${row.qualityType}`;
    showAsyncImage(border, frame);
    name.text = row.name;
    name.node.color = QUALITY_INK[row.qualityType];
    const owned = Account.get().role.general.getGeneralById(id);
    // The one who leaves shows the level he has reached, the successor always level 1.
    level.text = isLeaving ? (owned?.level ?? '') : '1';
  }

  // Returns

  /** Requests the data for a new choice; answers about the former one are ignored. */
  private _request(): void {
    const general_id = this._demotionGeneralId;
    const quality = StaticData.instance.general.getGeneralQualityById(general_id);
    // Here the quality of the leaving general decides whether weapon data are awaited, while the
    // demotion by token goes by the player's level.
    const hasWeapons = quality >= QUALITY_TYPE.QUALITY_6;
    // The new load has to stand before the answers come. It compares their general id with its
    // own, so late answers about another general do not count.
    this._load = new InvestmentLoad(general_id, hasWeapons);
    // Emptied so that _showReturns works them out again. The old rows stay on screen until the new
    // returns are ready.
    this._returns = [];
    this.watch(Protocol.C_2_S_GENERAL_REINFORCED_SOLDIER, { general_id });
    this.watch(Protocol.C_2_S_GENERAL_EPIPHANY_INFO, { general_id });
    this.watch(Protocol.C_2_S_LOAD_REWARD_GENERAL_INFO, { general_id });
    // Must go by the same condition as the load, which would otherwise wait for weapons that
    // nobody has requested.
    if (hasWeapons) {
      this.watch(Protocol.C_2_S_EXCLUSIVE_WEAPON_LIST);
    }
  }

  private _showReturns(): void {
    const investment = this._load?.investment;
    const { content } = this._scroll;
    // Called after each answer, so it stops while data are still to come and also once the returns
    // are drawn. Only a new request, which empties them, lets it draw again.
    if (!investment || !content || this._returns.length > 0) {
      return;
    }
    const { _inheritGeneralId: heirId, _returnRate: percent } = this;
    this._returns = inheritanceReturns(StaticData.instance, investment, heirId, percent);
    // Goes over a copy, as destroying a child can change the list during the loop.
    for (const former of [...content.children]) {
      former.destroy();
    }
    for (const info of this._returns) {
      const node = instantiate(this._returnItem);
      node.getComponent(InheritReturnItem)?.init(info);
      // The second argument places the row: EX_DRAWING at -3, EW_STONE at -2, SKILL_CARD at -1.
      // Kinds missing from ORDER get 0 and so follow these.
      content.addChild(node, ORDER[info.type] ?? 0);
    }
  }

  // Confirming

  onInheritClick(): void {
    const { _demotionGeneralId: leavingId, _inheritGeneralId: heirId } = this;
    const { general, types } = StaticData.instance;
    // Both rows must be found; a side without one ends in the warning, and no question is asked.
    const [leaving, heir] = [leavingId, heirId].map((id) => general.getGeneralById(id));
    if (!leaving || !heir) {
      warn('inherit.text6');
      return;
    }
    if (leaving.arenaPoint > 0 && !this.checkCanEducate(leavingId)) {
      this.disposeSelf();
      return;
    }
    // Both names keep the order leaving, then successor, in which the text takes them.
    const names = [leaving, heir].map(
      ({ name, qualityType }) =>
        `<color=${types.getQualityHtmlColor(qualityType)}>${plainText(name)}</c>`,
    );
    MessageBox.Show(StringUtil.format(getText('inherit.text8'), ...names), '', () => {
      // Sent only after the player agrees. The view stays open until ON_INHERIT_GENERAL_SUCCESS
      // arrives, which closes it.
      ask(
        Protocol.C_2_S_Inherit,
        {
          ep_db_id: this._itemData.dbId,
          demotion_general_id: leavingId,
          inherit_general_id: heirId,
        },
        Protocol.S_2_C_Inherit,
      );
    });
  }

  /** Whether what a general wears finds room in the bag. */
  checkCanEducate(generalId: number): boolean {
    return checkCanEducate(generalId);
  }

  inheritSucessEvent(): void {
    this.disposeSelf();
    // Shows the returns drawn earlier. If they were never worked out, the view closes without a
    // reward window.
    if (this._returns.length > 0) {
      UIManager.instance.open(ViewModule.COMMON_REWARD_UI, this._returns.map(describeReturn));
    }
  }
}

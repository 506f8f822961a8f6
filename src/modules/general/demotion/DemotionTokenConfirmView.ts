/*
 * Two ways lead through this dialogue: with a token, whose effect value is the returned share, or
 * without one, when share and price come from discountOf. init creates the InvestmentLoad and
 * registers the requests; onLoad listens for the answers, hands each to the load and checks
 * whether it is complete. Once it is, the returns are worked out, the list is filled and the
 * confirm button is enabled. Confirming leads through a message box to one of two requests, and
 * the answer to either closes the view and shows the same returns again.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  addCopy,
  Button,
  Node,
  prefabRef,
  RichText,
  ref,
  ScrollView,
  Sprite,
  withCommas,
} from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { demotionReturns, type Return } from '@/rules/generalReturns';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { levelText } from '@/utils/levelText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { plainText } from '@/utils/plainText';
import { StringUtil } from '@/utils/StringUtil';
import { checkCanEducate } from './checkCanEducate';
import { DemotionTokenItemView } from './DemotionTokenItemView';
import { describeReturn } from './describeReturn';
import { discountOf } from './discountOf';
import { InvestmentLoad } from './InvestmentLoad';

const { EX_DRAWING, RANDOM_EX_WEAPON, EW_STONE } = Kind;
const WEAPON_KINDS: readonly Kind[] = [EX_DRAWING, RANDOM_EX_WEAPON, EW_STONE];
/**
 * A line break and eight spaces, so every line of the explanation after the first is indented.
 */
const LINE = `\n${' '.repeat(8)}`;
/** Level of a demoted general. */
const NEW_LEVEL = 1;

/** Shows to the last coin what comes back for a general who begins anew, and lets him do so: with a token or for gold. */
export class DemotionTokenConfirmView extends UIView {
  _rowPrefab = prefabRef();

  private _general = ref(Node, 'general');
  private _figure = ref(GeneralFigure, 'general/person');
  private _avatar = ref(Sprite, 'general/avatar/icon');
  private _border = ref(Sprite, 'general/avatar/border');
  private _weapons = ref(Node, 'general/bg2');
  private _timeNode = ref(Node, 'general/timeNode');
  private _leftTime = ref(RichText, 'general/timeNode/leftTimeLb');
  private _body = ref(ScrollView, 'body');
  private _confirm = ref(Button, 'bottom/confirm');

  private _token: EquipmentData | null = null;
  private _generalId = 0;
  private _generalData?: GeneralData;
  private _load!: InvestmentLoad;
  /** Empty until all answers have come. */
  private _resources: readonly Return[] = [];

  override init(token: EquipmentData | null, generalId: number): void {
    const { general, level } = Account.get().role;
    this._token = token;
    this._generalId = generalId;
    this._generalData = general.getGeneralById(generalId);
    const hasWeapons = level >= CommonConfig.EXCLUSIVE_WEAPON_OPEN_LEVEL;
    // Only from the weapon level on does the load wait for weapon data. Below it, the investment
    // is complete without them, even though the list is requested in both cases.
    this._load = new InvestmentLoad(generalId, hasWeapons);
    const general_id = generalId;
    this.watch(Protocol.C_2_S_GENERAL_REINFORCED_SOLDIER, { general_id });
    this.watch(Protocol.C_2_S_GENERAL_EPIPHANY_INFO, { general_id });
    this.watch(Protocol.C_2_S_EXCLUSIVE_WEAPON_LIST);
    this.watch(Protocol.C_2_S_LOAD_REWARD_GENERAL_INFO, { general_id });
    if (!token) {
      // The activity may ask for gold that he has paid or spent since the login.
      this.watch(Protocol.C_2_S_REBUILD_GENERAL_INFO);
    }
  }

  override onLoad(): void {
    super.onLoad();
    // Weapons are announced by an event without data for the load: takeWeapons only notes that
    // they are there, and the load reads the weapon itself from the player's role.
    this.on(EventEnum.EXCLUSIVE_WEAPON_LOAD_SUCCESS, () => {
      this._load.takeWeapons();
      this._isResourceLoadSuccess();
    });
    this.hear(Protocol.S_2_C_GENERAL_REINFORCED_SOLDIER, (answer) => {
      this._load.takeSoldiers(answer);
      this._isResourceLoadSuccess();
    });
    this.hear(Protocol.S_2_C_GENERAL_EPIPHANY_INFO, (answer) => {
      this._load.takeInsight(answer);
      this._isResourceLoadSuccess();
    });
    this.hear(Protocol.S_2_C_LOAD_REWARD_GENERAL_INFO, (answer) => {
      this._load.takeFeast(answer);
      this._isResourceLoadSuccess();
    });
    this.hear(Protocol.S_2_C_REBUILD_GENERAL_BY_ITEM, this._demoteGeneralNetworkCallback);
    this.hear(Protocol.S_2_C_REBUILD_GENERAL, this._demoteGeneralNetworkCallback);
    // Stays disabled until the returns are known, so nobody can confirm before he has seen what
    // comes back.
    this._confirm.interactable = false;
    this._weapons.active = false;
    this._showGeneralInfo();
    // Only the offer for gold runs out, so the remaining time is hidden when a token is used. This
    // reads what init has stored, so init has to come first.
    this._timeNode.active = !this._token;
    if (!this._token) {
      this.schedule(this._countDown, 1);
      // Called once directly as well, so the time is there before the first tick of the schedule.
      this._countDown();
    }
  }

  /** The share that comes back, in percent. */
  get discountVal(): number {
    return this._token ? this._token.effectJsonVal : discountOf(this._generalId).percent;
  }

  // Display

  private _showGeneralInfo(): void {
    const general = this._generalData;
    if (!general) {
      return;
    }
    const { general: rows } = StaticData.instance;
    const write = (path: string, text: string, color?: number) =>
      writeText(this._general, path, text, color);
    write('name_1', general.name, QUALITY_INK[general.quality_type]);
    write('level_1', levelText(general.level));
    write('name_2', general.name);
    write('level_2', levelText(NEW_LEVEL));
    write('bg/label', getText('dialog.decompose.text33', this.discountVal));
    this._figure.show(general.generalIconFile);
    showAsyncImage(this._avatar, general.norIconFile);
    showAsyncImage(this._border, rows.getGeneralQualitySpriteById(general.id));
  }

  private _isResourceLoadSuccess(): void {
    const { investment } = this._load;
    // Runs after each answer, in whatever order they come. A null investment means that something
    // is still to come; filled returns mean that the rows already stand in the list, and going on
    // would add them twice.
    if (!investment || this._resources.length > 0) {
      return;
    }
    const hasToken = this._token !== null;
    const tables = StaticData.instance;
    // Has to be set before _showResource, which reads the returns from this field.
    this._resources = demotionReturns(tables, investment, this.discountVal, hasToken);
    this._confirm.interactable = true;
    this._showResource();
  }

  private _showResource(): void {
    for (const { type, num, ident } of this._resources) {
      addCopy(this._body.content, this._rowPrefab, DemotionTokenItemView).init(type, num, ident);
    }
    const weapons = this._weaponReturns(' ');
    // The weapon panel is shown only if something in the returns belongs to WEAPON_KINDS;
    // otherwise the joined text is empty and the panel stays hidden.
    this._weapons.active = weapons !== '';
    writeText(this._weapons, 'label', getText('demotion.token.text1') + weapons);
  }

  private _weaponReturns(separator: string): string {
    return this._resources
      .filter(({ type }) => WEAPON_KINDS.includes(type))
      .map((one) => describeReturn(one).desc)
      .join(separator);
  }

  private _countDown = (): void => {
    const { activity } = Account.get().role;
    const day = activity.getActivityDayInfo(ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT);
    if (day) {
      // The end is in seconds and the clock in milliseconds. At 100900 ms the clock counts as 100
      // s, so an end at 160 leaves 60 s; once the end has passed, the result stays at 0 instead of
      // going negative.
      const left = Math.max(0, day.endTime - Math.floor(DateTimeUtil.getNowTime() / 1000));
      this._leftTime.text = getText('dialog.decompose.text1', DateTimeUtil.downTime(left));
    }
  };

  // Buttons

  onExplain(): void {
    UIManager.instance.open(ViewModule.DEMOTION_EXPLAIN_VIEW);
  }

  /**
   * Prepares the question first but shows it only if checkCanEducate agrees. If it does not, the
   * view closes and nothing is sent.
   */
  _onConfirmDemote(): void {
    const option = new MessageBoxOption(this._question);
    option.tips = this._explanation;
    option.success = () => (this._token ? this._demoteByToken(this._token) : this._demoteForGold());
    if (checkCanEducate(this._generalId)) {
      MessageBox.Show(option);
    } else {
      this.disposeSelf();
    }
  }

  /**
   * Chooses between three wordings: with a token, its name and the general's; without one and at a
   * price of 0, the general's name alone; otherwise the price with commas, followed by the name.
   */
  private get _question(): string {
    const { types, general } = StaticData.instance;
    const colour = types.getQualityHtmlColor(general.getGeneralQualityById(this._generalId));
    // The name is put between colour tags, so it goes through plainText first.
    const name = `<color=${colour}>${plainText(this._generalData?.name ?? '')}</c>`;
    const { gold } = discountOf(this._generalId);
    if (this._token) {
      return StringUtil.format(getText('dialog.decompose.text34'), this._token.name, name);
    }
    return gold === 0
      ? StringUtil.format(getText('dialog.decompose.text22'), name)
      : StringUtil.format(getText('dialog.decompose.text21'), withCommas(gold), name);
  }

  private get _explanation(): string {
    const lines = [getText('dialog.decompose.text36')];
    if (this._token) {
      lines.push(getText('dialog.decompose.text38'));
      // A drawing or a random weapon adds the line of weapon returns, which then names any
      // EW_STONE too. Stones alone do not add it.
      if (this._resources.some(({ type }) => type === EX_DRAWING || type === RANDOM_EX_WEAPON)) {
        lines.push(this._weaponReturns(' , '));
      }
    }
    return lines.join(LINE);
  }

  private _demoteByToken({ dbId }: EquipmentData): void {
    ask(
      Protocol.C_2_S_REBUILD_GENERAL_BY_ITEM,
      {
        ep_db_id: dbId,
        general_id: this._generalId,
      },
      Protocol.S_2_C_REBUILD_GENERAL_BY_ITEM,
    );
  }

  private _demoteForGold(): void {
    // The price is renamed here because the role's own gold is read under the same name.
    const { gold: price, paygold, costgold } = discountOf(this._generalId);
    const { gold, activity } = Account.get().role;
    // Without activity data both sums count as 0, so any threshold above 0 is missed.
    const { payNum = 0, consumeNum = 0 } = activity.getActivityDecomposeData() ?? {};
    if (gold < price) {
      // The price is checked first, then the two thresholds, and both of these must be met: with
      // paygold 100 and payNum 60 the hint appears, however much has been consumed.
      inform('seatrade.nogold');
    } else if (payNum < paygold || consumeNum < costgold) {
      inform('decompose.hint.text4');
    } else {
      ask(
        Protocol.C_2_S_REBUILD_GENERAL,
        { generalId: this._generalId },
        Protocol.S_2_C_REBUILD_GENERAL,
      );
    }
  }

  /** The roster knows him anew already; all that has come back is shown once more. */
  private _demoteGeneralNetworkCallback(): void {
    this.disposeSelf();
    // The returns were worked out before the request, so they still describe the general as he
    // was. With none, the view just closes.
    if (this._resources.length > 0) {
      UIManager.instance.open(ViewModule.COMMON_REWARD_UI, this._resources.map(describeReturn));
    }
  }
}

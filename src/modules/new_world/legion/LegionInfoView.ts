/*
 * Fills the home page of the player's legion and sends its daily and commander's requests. Legion
 * details come from the cached role and are redrawn on an update event, while cities come in their
 * own answer and are kept in the view. Most answers are heard by handlers registered on load, so
 * the methods that send requests mostly don't treat the result themselves. Handlers also correct
 * the cached details, from which the buttons are then derived.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { LegionRankInfo } from '@/cache/new_world/LegionRankInfo';
import { nameWithServer } from '@/cache/new_world/nameWithServer';
import { countryOf } from '@/config/CountryConfig';
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { NEW_WORLD_LEGION_POS } from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, EditBox, Label, Node, Picture, RichText, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { NationalWarLegionOccupyInfo } from '@/network/protocol/ProtocolNewWorldWar';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { levelText } from '@/utils/levelText';
import { warn } from '@/utils/warn';
import { LegionBanner } from './LegionBanner';
import { LegionOccupyItem } from './LegionOccupyItem';
import type { EntryLimits } from './LegionSettingView';
import { DECLARATION, LegionText, NOTICE } from './LegionText';
import { legionIcon } from './legionIcon';

const CONTENT = 'centerPanel/content';
/** Suffixes of the nodes for the commander and his deputies. */
const OFFICERS = ['', '1', '2'] as const;
/** Flag places: on the three shown cities, and in place of nine others. */
const FLAGS = [0, 1, 2]
  .map((place) => `rank${place}/flag`)
  .concat([0, 1, 2, 3, 4, 5, 6, 7, 8].map((place) => `flags/${place}`));

/** Number of cities, from the first one, whose points are valid. */
const VALID_CITIES = 10;

/** Home page of the player's legion: officers, cities, texts and daily duties. */
export class LegionInfoView extends UIView {
  private _banner = ref(LegionBanner, `${CONTENT}/banner`);
  private _icon = ref(Picture, `${CONTENT}/banner/iconbg/sp_icon`);
  private _changeIconBtn = ref(Node, `${CONTENT}/banner/btn_change_icon`);
  /**
   * The first suffix is empty, so `end || 0` turns it into the node name 0.
   */
  private _figures = OFFICERS.map((end) => ref(Node, `${CONTENT}/officers/${end || 0}`));
  private _plates = OFFICERS.map((end) => ref(Node, `${CONTENT}/plates/${end || 0}`));
  /**
   * The label keeps the bare suffix: the first path ends in `plates/0/lb_legion_name`, the second
   * in `plates/1/lb_legion_name1`.
   */
  private _officers = OFFICERS.map((end) =>
    ref(Label, `${CONTENT}/plates/${end || 0}/lb_legion_name${end}`),
  );
  private _city = ref(Label, `${CONTENT}/lb_city`);
  private _cities = [0, 1, 2].map((place) => ref(LegionOccupyItem, `${CONTENT}/rank${place}`));
  /**
   * The order matters, because the index of a flag is also the index of its city: 0 to 2 are the
   * shown cities, 3 to 11 the other places.
   */
  private _flags = FLAGS.map((path) => ref(Picture, `${CONTENT}/${path}`));
  private _score = ref(Label, `${CONTENT}/lb_score`);
  private _validScore = ref(Label, `${CONTENT}/lb_score_valid`);
  private _name = ref(Label, `${CONTENT}/lb_name`);
  private _level = ref(Label, `${CONTENT}/level/lb_lv`);
  private _memberNum = ref(Label, `${CONTENT}/lb_member_num`);
  private _signNum = ref(Label, `${CONTENT}/lb_sign_num`);
  private _cityNum = ref(Label, `${CONTENT}/lb_city_num`);
  private _declarationBox = ref(EditBox, `${CONTENT}/eb_declaration`);
  private _declarationPage = ref(Node, `${CONTENT}/lb_declaration`);
  private _declarationLabel = ref(RichText, `${CONTENT}/lb_declaration/view/content/lb`);
  private _noticeBox = ref(EditBox, `${CONTENT}/eb_notice`);
  private _noticePage = ref(Node, `${CONTENT}/lb_notice`);
  private _noticeLabel = ref(RichText, `${CONTENT}/lb_notice/view/content/lb`);
  private _quills = ref(Node, `${CONTENT}/quills`);
  private _signBtn = ref(Button, `${CONTENT}/btn_sign`);
  private _signLabel = ref(Label, `${CONTENT}/btn_sign/label`);
  private _rewardBtn = ref(Button, `${CONTENT}/btn_reward`);
  private _rewardDot = ref(Node, `${CONTENT}/btn_reward/red_point`);
  private _settingBtn = ref(Node, `${CONTENT}/btn_setting`);
  private _recruitBtn = ref(Node, `${CONTENT}/btn_recruit`);

  /**
   * Both texts are created on load and not here, as they need the referenced nodes. The update
   * handlers rely on them.
   */
  private _declaration!: LegionText;
  private _notice!: LegionText;
  /** Cities of the legion received so far, in the server's order. */
  private _occupied: readonly NationalWarLegionOccupyInfo[] = [];

  override onLoad(): void {
    super.onLoad();
    const { _declarationBox, _declarationPage, _declarationLabel } = this;
    const { _noticeBox, _noticePage, _noticeLabel } = this;
    // Each text gets its edit box together with the page and label for reading, so this view only
    // passes on events and the right to edit.
    this._declaration = new LegionText(
      DECLARATION,
      _declarationBox,
      _declarationPage,
      _declarationLabel,
    );
    this._notice = new LegionText(NOTICE, _noticeBox, _noticePage, _noticeLabel);
    this.on(EventEnum.NEW_WORLD_LEGION_INFO_UPDATE, this._legionInfoUpdate);
    this.hear(Protocol.S_2_C_NEWWORLD_SIGN_IN, this._newWorldSignin);
    this.hear(Protocol.S_2_C_NEWWORLD_LEGION_OCCUPANCY, this._newWorldLegionOccupancy);
    this.hear(Protocol.S_2_C_NEWWORLD_OCCUPANCY_REWARD, this._newWorldOccupancyReward);
    this.hear(Protocol.S_2_C_NEWWORLD_CHANGE_LEGION_LOGO, this._newWorldChangeLegionLogo);
    // Draws the page with no cities, so nothing from the prefab shows until the answer arrives.
    this._showOccupied();
  }

  /** Requests the page anew each time, since other members may have changed it. */
  override onTabShown(): void {
    // Draws what is already cached first, so the page isn't blank while the two requests are under
    // way.
    this._legionInfoUpdate();
    this.watch(Protocol.C_2_S_NEWWORLD_LEGION_DETAILINFO, {});
    this.watch(Protocol.C_2_S_NEWWORLD_REQUEST_LEGION_OCCUPANCY, {});
  }

  // The legion

  private _legionInfoUpdate(): void {
    // Texts and buttons are updated separately, because signing in or drawing a reward changes the
    // buttons alone.
    this._updateInfoView();
    this._updateBtns();
  }

  private _updateInfoView(): void {
    const { legionDetailInfo: info } = legion();
    // Details may not have arrived yet. The page then keeps what it shows until the update event.
    if (!info) {
      return;
    }
    this._banner.show(Account.get().role.countryId, info.legion_name);
    this._icon.path = legionIcon(info.flag);
    this._name.text = info.legion_name;
    this._level.text = levelText(info.level);
    // The maximum is derived from the level, so the details carry only the current number of
    // members.
    this._memberNum.text = `${info.member_num}/${LegionRankInfo.getMaxMember(info.level)}`;
    this._signNum.text = info.sign_in_num;
    // The places follow the suffixes: 0 is the commander, 1 and 2 are his deputies.
    this._showOfficer(0, info.commander_server_name, info.commander_name);
    this._showOfficer(1, info.sub_commander_1_server_name, info.sub_commander_1_name);
    this._showOfficer(2, info.sub_commander_2_server_name, info.sub_commander_2_name);
    const city = StaticData.instance.redLandMap.getCityName(info.city_id);
    // A move time before the server's clock means that the move is over. The server's time is used
    // because the device's clock may differ.
    const hasSettled = info.move_time < KeepAlive.instance.serverUTCTime;
    const state = hasSettled ? 'new.world.legion.info.label16' : 'new.world.legion.info.label17';
    this._city.text = `${city} ${getText(state)}`;
    this._declaration.show();
    this._notice.show();
  }

  /** Shows an officer, or clears a vacant place. */
  private _showOfficer(place: number, server: string, name: string): void {
    // An empty name stays empty here; otherwise the server alone would be formatted as if somebody
    // held the place.
    this._officers[place].text = name && nameWithServer(server, name);
    this._figures[place].active = name !== '';
    this._plates[place].active = name !== '';
  }

  /**
   * Derives every button from the cached details and the player's position. Signing and drawing
   * stay disabled while the details are missing.
   */
  private _updateBtns(): void {
    const { legionDetailInfo: info, isLeader } = legion();
    // Deputies may write the texts, but settings, advert and emblem are left to the commander.
    const isEditor = isLeader || newWorld().legionPosition === NEW_WORLD_LEGION_POS.DEPUTY;
    // A value of 0 allows the draw and 1 forbids it. Button and red point share this result, so
    // the point never calls to a disabled button.
    const mayDraw = info !== null && info.is_draw <= 0;
    this._signBtn.interactable = info !== null && info.is_sign_in <= 0;
    this._signLabel.text = getText(
      info && info.is_sign_in > 0 ? 'legion.info.signed' : 'legion.info.sign',
    );
    this._rewardBtn.interactable = mayDraw;
    this._rewardDot.active = mayDraw;
    this._settingBtn.active = isLeader;
    this._recruitBtn.active = isLeader;
    this._changeIconBtn.active = isLeader;
    // Set on every update, so a player who gains or loses his office while the page is open gets
    // the right state.
    this._declaration.isEditable = isEditor;
    this._notice.isEditable = isEditor;
    this._quills.active = isEditor;
  }

  // Texts of the officers

  onWriteDeclaration(): void {
    // Only moves the focus into the box; the text is dealt with when editing ends.
    this._declarationBox.focus();
  }

  onWriteNotice(): void {
    this._noticeBox.focus();
  }

  onDeclarationEnded(): void {
    this._declaration.onEnded();
  }

  onNoticeEnded(): void {
    this._notice.onEnded();
  }

  // Daily duties

  onSign(): void {
    // No answer handler is passed, because the one registered on load treats the answer.
    ask(Protocol.C_2_S_NEWWORLD_SIGNIN, {}, Protocol.S_2_C_NEWWORLD_SIGN_IN);
  }

  private _newWorldSignin(answer: Answers['S_2_C_NEWWORLD_SIGN_IN']): void {
    const { sign_in, signNum, money, jade } = answer;
    const { legionDetailInfo: info } = legion();
    // Anything but a positive value means that the sign-in didn't count, so neither the cache nor
    // the button changes.
    if (sign_in <= 0) {
      return;
    }
    if (info) {
      // Marks the cached details by hand, so the button is disabled at once without requesting
      // them again.
      info.is_sign_in = 1;
    }
    this._updateBtns();
    pop(this._signBtn.node, '48-Skill_drum');
    inform('new.world.legion.info.label32', signNum);
    // Money and jade are told separately, and one that is 0 is left out.
    if (money > 0) {
      inform('new.world.legion.info.label33', money);
    }
    if (jade > 0) {
      inform('new.world.legion.info.label34', jade);
    }
  }

  // Cities

  private _newWorldLegionOccupancy({
    occupy_info_ary,
  }: Answers['S_2_C_NEWWORLD_LEGION_OCCUPANCY']): void {
    // Each answer replaces the whole list, so cities that were lost disappear.
    this._occupied = occupy_info_ary;
    this._showOccupied();
  }

  /**
   * Draws rows, flags and sums from the stored cities. It works with an empty list too, which
   * hides the rows and gives sums of 0.
   */
  private _showOccupied(): void {
    const cities = this._occupied;
    for (const [place, item] of this._cities.entries()) {
      // With two cities the third row is hidden. The check comes before filling, since there is no
      // city to read for a hidden row.
      item.node.active = place < cities.length;
      if (item.node.active) {
        item.initData(cities[place]);
      }
    }
    const flag = `ui/scenes/marks/flag/${countryOf(Account.get().role.countryId).name}`;
    for (const [place, picture] of this._flags.entries()) {
      // With five cities, the flags of the three rows and the first two further places are set.
      // Cities beyond the twelfth have no flag but still count in the sums.
      picture.path = place < cities.length ? flag : '';
    }
    this._cityNum.text = cities.length;
    this._score.text = scoreOf(cities);
    // With 12 cities of 10 points each, the full score is 120 and the valid one 100. The server's
    // order decides which cities count.
    this._validScore.text = getText('legion.info.valid', scoreOf(cities.slice(0, VALID_CITIES)));
  }

  onAllCities(): void {
    // Hands over the list as it stands, because the other view makes no request of its own.
    UIManager.instance.open(ViewModule.NEW_WORLD_LEGION_OCCUPANCY, this._occupied);
  }

  onReward(): void {
    const answer = Protocol.S_2_C_NEWWORLD_OCCUPANCY_REWARD;
    // The detail message is named as the refusal, so a request that brings details in place of a
    // reward is also settled.
    ask(Protocol.C_2_S_NEWWORLD_GET_OCCUPANCY_REWARD, {}, answer, {
      refusal: Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO,
    });
  }

  private _newWorldOccupancyReward({
    occupy_val,
  }: Answers['S_2_C_NEWWORLD_OCCUPANCY_REWARD']): void {
    const { legionDetailInfo: info } = legion();
    if (info) {
      // Recorded before the rewards are looked up, so the cache knows of the draw even when the
      // table has no entry for this value.
      info.is_draw = 1;
    }
    const rewards = StaticData.instance.redLandOccupyReward.getRewardByOccupy(occupy_val);
    if (!rewards) {
      return;
    }
    // One value can bring several rewards, and each gets its own message with the name and number
    // from the cost table.
    for (const { costType, value } of rewards) {
      const { name, num } = getCostInfo(costType, value);
      informOf(`${getText('notice.get')}${name}*${num}`);
    }
    this._updateBtns();
  }

  // Commander's settings

  /** Opens the choice of an emblem; others see only a hint. */
  _changeIconBtnHander(): void {
    const { legionDetailInfo: info, isLeader } = legion();
    // The details are needed as well as the command, since the dialog marks the current emblem
    // from them.
    if (isLeader && info) {
      // The callback only sends the choice. The page keeps the old emblem until the server's
      // answer arrives.
      UIManager.instance.open(
        ViewModule.NEW_WORLD_LEGION_CHANGE_ICON,
        (flag) =>
          ask(
            Protocol.C_2_S_NEWWORLD_EDIT_LEGION_LOGO,
            { flag },
            Protocol.S_2_C_NEWWORLD_CHANGE_LEGION_LOGO,
          ),
        info.flag,
      );
    }
  }

  /**
   * Updates the cached flag and the picture together, so a later redraw from the cache shows the
   * same emblem.
   */
  private _newWorldChangeLegionLogo({ flag }: Answers['S_2_C_NEWWORLD_CHANGE_LEGION_LOGO']): void {
    legion().updateFlag(flag);
    this._icon.path = legionIcon(flag);
    pop(this._icon.node);
  }

  onSetting(): void {
    // Leadership is tested again on the tap and not left to the button's visibility alone. The
    // advert does the same.
    if (legion().isLeader) {
      UIManager.instance.open(ViewModule.NEW_WORLD_LEGION_SETTING, false, this._saveSetting);
    }
  }

  /**
   * Renames the limits for the protocol and sends them. The answer's content is ignored; its
   * arrival only starts the check of what was stored. The arrow form keeps `this` out of the
   * dialog's concern.
   */
  private readonly _saveSetting = (limits: EntryLimits): void => {
    const { levelLimit: level_limit, powerLimit: power_limit, autoApply: auto_apply } = limits;
    ask(
      Protocol.C_2_S_NEWWORLD_LEGION_EDIT_LIMIT,
      { level_limit, power_limit, auto_apply },
      Protocol.S_2_C_NEWWORLD_LEGION_EDIT_LIMIT,
      { onAnswer: () => tellWhetherSaved(limits) },
    );
  };

  onRecruit(): void {
    if (legion().isLeader) {
      UIManager.instance.open(ViewModule.NEW_WORLD_LEGION_RECRUIT);
    }
  }
}

/**
 * Functions and not constants, so each use reads the current role instead of one held from when
 * the module loaded.
 */
const legion = () => Account.get().role.legion;
const newWorld = () => Account.get().role.newWorld;

/** Reads the limits of the legion anew, since servers answer a success with different numbers. */
function tellWhetherSaved({ levelLimit, powerLimit, autoApply }: EntryLimits): void {
  // Taken out under their own names to keep the request below on one line.
  const { C_2_S_NEWWORLD_CHECK_DECLARATION, S_2_C_NEWWORLD_DECLARATION_INFO_LIMIT } = Protocol;
  const { myLegionId: legion_id } = newWorld();
  // Asks for the declaration info of the player's own legion, as that answer carries the limits
  // now in force.
  ask(C_2_S_NEWWORLD_CHECK_DECLARATION, { legion_id }, S_2_C_NEWWORLD_DECLARATION_INFO_LIMIT, {
    onAnswer: ({ level_limit, power_limit, auto_apply }) => {
      // All three values must match. If level 30 was sent and 20 comes back, the player is told
      // that the old limits were kept, even if the other two agree.
      const isSaved =
        level_limit === levelLimit && power_limit === powerLimit && auto_apply === autoApply;
      if (isSaved) {
        inform('hefudenglu.success');
      } else {
        warn('new.world.legion.limits.kept');
      }
    },
  });
}

/**
 * Starts from 0, so a legion without cities has a score of 0 and not an error from reducing an
 * empty list.
 */
const scoreOf = (cities: readonly NationalWarLegionOccupyInfo[]): number =>
  cities.reduce((sum, { city_integral }) => sum + city_integral, 0);

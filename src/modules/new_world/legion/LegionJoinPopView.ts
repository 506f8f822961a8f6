/*
 * Shows one legion to a player who may want to join it. The caller hands the ranking record to
 * init, and start fills banner, name, leader, rank, member count and level from it at once. Flag,
 * declaration and entry limits are not in that record, so start requests them and _onDeclaration
 * fills them in when the answer arrives. Applying closes the card on the answer, and so does a
 * change in the player's own legion state.
 */
import { Account } from '@/cache/account/Account';
import { LegionEnterSetting } from '@/cache/new_world/LegionEnterSetting';
import type { LegionRankInfo } from '@/cache/new_world/LegionRankInfo';
import { nameWithServer } from '@/cache/new_world/nameWithServer';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, escapeMarkup, Label, Picture, RichText, ref } from '@/engine';
import { writeLetter } from '@/modules/mail/writeLetter';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { levelText } from '@/utils/levelText';
import { LegionBanner } from './LegionBanner';
import { legionIcon } from './legionIcon';

const BOX = 'container/infoBox';

/** Card of a legion for strangers, with the button to apply. */
export class LegionJoinPopView extends UIView {
  private _banner = ref(LegionBanner, `${BOX}/banner`);
  private _icon = ref(Picture, `${BOX}/banner/iconbg/sp_icon`);
  private _name = ref(Label, `${BOX}/lb_legion_name`);
  private _leader = ref(Label, `${BOX}/lb_leader_name`);
  private _rank = ref(Label, `${BOX}/lb_rank`);
  private _members = ref(Label, `${BOX}/lb_member`);
  private _level = ref(Label, `${BOX}/lb_lv`);
  private _declaration = ref(RichText, `${BOX}/words/view/content/rt_declaration`);
  private _limit = ref(RichText, `${BOX}/rt_limit`);
  private _joinBtn = ref(Button, 'container/join_btn');

  /**
   * Set by init, which must run before start, since start and both button handlers read it without
   * a check.
   */
  private _legion!: LegionRankInfo;

  override init(legion: LegionRankInfo): void {
    this._legion = legion;
  }

  override start(): void {
    super.start();
    this.on(EventEnum.NEW_WORLD_MY_LEGION_STAT_UPDATE, this.disposeSelf);
    const { legionId, countryId, legionName, commanderServer, commanderName, rank } = this._legion;
    this._banner.show(countryId, legionName);
    this._name.text = legionName;
    this._leader.text = nameWithServer(commanderServer, commanderName);
    // The record counts ranks from zero, so rank 0 is shown as 1.
    this._rank.text = rank + 1;
    this._members.text = `${this._legion.memberNum}/${this._legion.maxMember}`;
    this._level.text = levelText(this._legion.level);
    const isFree = !Account.get().role.newWorld.hasLegion;
    // Applying needs both: the player has no legion yet and belongs to the legion's country.
    this._joinBtn.interactable = isFree && this._isCountryman;
    this.hear(Protocol.S_2_C_NEWWORLD_DECLARATION_INFO_LIMIT, this._onDeclaration);
    this.watch(Protocol.C_2_S_NEWWORLD_CHECK_DECLARATION, { legion_id: legionId });
  }

  private get _isCountryman(): boolean {
    return this._legion.countryId === Account.get().role.countryId;
  }

  private _onDeclaration(answer: Answers['S_2_C_NEWWORLD_DECLARATION_INFO_LIMIT']): void {
    // The answer may concern another legion, for example one whose card was open just before, and
    // must not fill this card.
    if (answer.legion_id !== this._legion.legionId) {
      return;
    }
    const setting = LegionEnterSetting.from(answer);
    this._icon.path = legionIcon(setting.flag);
    // The declaration goes into a rich text field, so its markup is escaped to appear as plain
    // characters.
    this._declaration.text = escapeMarkup(setting.declareContent);
    this._limit.text = this._isCountryman ? limitsOf(setting) : getText('legion.join.foreign');
  }

  onMail(): void {
    writeLetter(this._legion.commanderName);
  }

  /** Sends the application; the list below reports the result. */
  onJoin(): void {
    // The card may already be gone when the answer comes, because the legion state event closes it
    // too; isValid guards against a second disposal.
    ask(
      Protocol.C_2_S_NEWWORLD_APPLY_JOIN_LEGION,
      { legion_id: this._legion.legionId },
      Protocol.S_2_C_NEWWORLD_APPLY_JOIN_LEGION,
      { onAnswer: () => this.isValid && this.disposeSelf() },
    );
  }
}

/**
 * A limit of 0 or less means no limit and yields an empty array, which flat() removes. With
 * levelLimit 30 and powerLimit 0 just the level text remains, without a separator; with both at 0
 * the joined string is empty and the "anybody" text is used.
 */
function limitsOf({ autoApply, levelLimit, powerLimit }: LegionEnterSetting): string {
  const level = levelLimit > 0 ? levelText(levelLimit) : [];
  const power = powerLimit > 0 ? getText('legion.join.power', inShort(powerLimit)) : [];
  const limits = [level, power].flat().join('、');
  const gate = limits ? getText('legion.join.least', limits) : getText('legion.join.anybody');
  return getText(autoApply > 0 ? 'legion.join.open' : 'legion.join.asked', gate);
}

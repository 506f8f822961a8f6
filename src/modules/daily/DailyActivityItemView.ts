/*
 * Shows one daily mission as a row and leads the player to its screen when the row is tapped. The
 * parent window hands over the mission's config and the daily record through init, which onLoad
 * and start then read, so init has to come first. The tip text depends on the player's level and
 * on a table of texts per mission type, while the cup has its own texts and an extra label. A tap
 * checks the level, then the tournament or the boss, and passes the mission's numbers on to the
 * screen it opens. The record is shared with the other rows and is changed in place.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import type { DailyRow } from '@/cache/daily/DailyConfig';
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { ColorConfig } from '@/core/config/ColorConfig';
import { ChallengeTopTypeEnum } from '@/core/enum/ChallengeEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { DailyTypeEnum } from '@/core/enum/TaskEnum';
import { LoadingInfo } from '@/core/manager/helpers/LoadingInfo';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Sprite, withCommas } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import type { DailyActivityView, DailyData } from './DailyActivityView';

/** Seconds before a tournament at which the entry closes. */
const ENTRY_ENDS = 8400;
const BOSS_OPEN = 1;

/** Texts in the row of an open task. */
const STATES: Partial<Record<DailyTypeEnum, (data: DailyData) => string>> = {
  [DailyTypeEnum.SMASH_JAR]: () => getText('politics.text03'),
  [DailyTypeEnum.HOLY_BATTLE]: () => getText('politics.text03'),
  [DailyTypeEnum.EXPLORE_SECRETS]: ({ left_quest_times }) =>
    `${getText('dailyMission.info13')}: ${left_quest_times}`,
  // The record holds the attacks left, while the text counts those made: with 3 left of 5 it ends
  // in 2/5.
  [DailyTypeEnum.ELITE_INSTANCE]: ({
    elite_attack_left_num: left,
    elite_attack_total_num: total,
  }) => `${getText('dailyMission.info15')}: ${total - left}/${total}`,
  // Until the tournament's answer arrives the start time is 0, so this row first shows the text
  // for a closed entry.
  [DailyTypeEnum.QUN_XIONG]: (data) =>
    isTournamentOpen(data)
      ? `${getText('dailyMission.info11')}:${withCommas(data.cur_integral)}`
      : getText('dailyMission.info10'),
  [DailyTypeEnum.TIGER_PRISON_PASS]: ({ world_boss_hit_left_time }) =>
    `${getText('dailyMission.info12')}: ${world_boss_hit_left_time}`,
};

/** A daily mission: how the player stands with it, and the way there. */
export class DailyActivityItemView extends UIView {
  _tipsLb = ref(Label, 'tips');
  _maskSp = ref(Node, 'mask');
  _lockSp = ref(Node, 'lock');

  private _picture = ref(Sprite, 'picture');
  private _title = ref(Label, 'title');
  private _redPoint = ref(Node, 'bg/red_point');

  private _parent!: DailyActivityView;
  private _config!: DailyRow;
  private _data!: DailyData;

  override init(parent: DailyActivityView, config: DailyRow, daily_data: DailyData): void {
    this._parent = parent;
    this._config = config;
    this._data = daily_data;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', this._onTap, this);
    // Only the exploration row listens, as its count can change while the window is open. The new
    // count goes into the record first, because _showState reads it from there.
    if (this._config.ident === DailyTypeEnum.EXPLORE_SECRETS) {
      this.on(EventEnum.ON_ANCIENT_TIMES_CHANGE, (times) => {
        this._data.left_quest_times = times;
        this._showState();
      });
    }
  }

  override start(): void {
    super.start();
    const { ident, icon } = this._config;
    this._showState();
    this._title.text = getText(`dailyMission.name${ident}`);
    showAsyncImage(this._picture, `${VexaPath.UI}daily/${icon}`);
    this._redPoint.active = Account.get().role.dailyActivity.hasRedPoint(ident);
    this._lockSp.active = !this._isOpen;
    this._maskSp.active = !this._isOpen;
  }

  private get _isOpen(): boolean {
    return Account.get().role.level >= this._config.openLevel;
  }

  // Texts

  private _showState(): void {
    const { ident, openLevel } = this._config;
    const lock = openLevel + getText('dailyMission.text1');
    // The cup keeps its tip even for a player whose level is too low, so the level needed moves to
    // the chip label.
    if (ident === DailyTypeEnum.CHALLENGE) {
      this._tipsLb.text = cupState(this._data);
      this._showChip(this._isOpen ? chipState(this._data) : lock);
    } else if (this._isOpen) {
      // A mission type without an entry in STATES gets an empty tip.
      this._tipsLb.text = STATES[ident]?.(this._data) ?? '';
    } else {
      const isHoly = ident === DailyTypeEnum.HOLY_BATTLE;
      this._tipsLb.text = isHoly ? getText('holybattle.lbl.text20', openLevel) : lock;
    }
  }

  /** Whether the player has bet on the cup. */
  private _showChip(text: string): void {
    // Removing the earlier label first keeps a repeated call from stacking a second one on the
    // row.
    this.node.find('chip_status')?.destroy();
    const chip = new Node('chip_status');
    const label = chip.addComponent(Label);
    label.fontSize = 27;
    label.lineHeight = 27;
    label.outlineWidth = 4;
    label.text = text;
    chip.color = ColorConfig.RED;
    chip.setPosition(0, -80);
    this.node.addChild(chip);
  }

  // The way there

  private _onTap(): void {
    const { ident, prefab } = this._config;
    const data = this._data;
    // A locked mission returns before the window is hidden, so the player stays in the list. The
    // two refusals further down come after the hiding and leave the window closed.
    if (!this._isOpen) {
      warn('fight.force.text21');
      return;
    }
    UIManager.instance.hide(this._parent.viewModule);
    if (ident === DailyTypeEnum.QUN_XIONG && !isTournamentOpen(data)) {
      warn('dailyMission.info10');
    } else if (ident === DailyTypeEnum.TIGER_PRISON_PASS && data.world_boss_state !== BOSS_OPEN) {
      warn('world.boss.battle.text10');
    } else {
      const info = new LoadingInfo(prefab);
      info.params = paramsOf(ident, data);
      UIManager.instance.showByLoadingInfo(info);
    }
  }
}

/**
 * The order of the numbers matters, as they are passed on by position: 3 attacks left of 5 become
 * [3, 5]. Missions other than these two get an empty list.
 */
function paramsOf(ident: DailyTypeEnum, data: DailyData): number[] {
  if (ident === DailyTypeEnum.ELITE_INSTANCE) {
    return [data.elite_attack_left_num, data.elite_attack_total_num];
  }
  return ident === DailyTypeEnum.TIGER_PRISON_PASS
    ? [data.world_boss_hit_left_time, data.world_boss_state]
    : [];
}

/**
 * A start of 0 means that no tournament is known. Otherwise the entry is open up to and including
 * 8400 seconds before the start: with 20000 seconds to go it is open, with 8000 it is closed.
 */
function isTournamentOpen({ tournament_start_time: start }: DailyData): boolean {
  return start !== 0 && Math.floor(KeepAlive.instance.serverUTCTime) <= start - ENTRY_ENDS;
}

/**
 * While no cup is running, the remaining seconds are added to the device's clock and shown as
 * local hours and minutes, each padded to two digits: 3600 seconds at 08:05 give 09:05.
 */
function cupState(data: DailyData): string {
  if (data.challenge_type !== ChallengeTopTypeEnum.NONE) {
    return getText(data.is_exists_challenger ? 'dailyMission.info2' : 'dailyMission.info4');
  }
  const begin = new Date(Date.now() + data.challenge_remain_time * 1000);
  const time = [begin.getHours(), begin.getMinutes()].map((part) => String(part).padStart(2, '0'));
  return `${getText('dailyMission.info1')}: ${time.join(':')}`;
}

/**
 * The hang-up flag outranks the other one, which is looked at only when the first is not set.
 */
function chipState({ is_chip_challenge_hang_up, is_chip_challenger }: DailyData): string {
  if (is_chip_challenge_hang_up) {
    return getText('dailyMission.info7');
  }
  return getText(is_chip_challenger ? 'dailyMission.info5' : 'dailyMission.info6');
}

import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { AchievementStatus, ArenaAchievementEnum } from '@/core/enum/ArenaEnum';
import { Label, Node, ProgressBar, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { ProtocolAthleticsAchievementInfo } from '@/network/protocol/ProtocolAthletics';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';
import { rankText } from '@/utils/rankText';
import { rewardText } from '@/utils/rewardText';

/** An achievement: what it asks for, how far the player is, and what it brings. */
export class ArenaAchievementRowView extends UIItem {
  private _name = ref(Label, 'name');
  private _goal = ref(Label, 'goal');
  private _reward = ref(Label, 'reward');
  private _bar = ref(ProgressBar, 'bar');
  private _progress = ref(Label, 'bar/label');
  private _btnTake = ref(Node, 'btnTake');
  private _taken = ref(Node, 'taken');

  private _achievement: ProtocolAthleticsAchievementInfo | null = null;

  override init(achievement: ProtocolAthleticsAchievementInfo): void {
    this._achievement = achievement;
    const { type, ach_id, value, score, state } = achievement;
    const row = StaticData.instance.arenaAchievement.find(type, ach_id);
    const need = row?.need ?? 0;
    this._name.text = row?.name ?? '';
    this._goal.text = getText(`athletics.achievement.goal${type}`, need);
    const things = (row?.Reward ?? []).map(rewardText);
    this._reward.text = [getText('athletics.achievement.score', score), ...things].join('  ');
    const isRank = type === ArenaAchievementEnum.RANK;
    this._bar.progress = Math.min(1, isRank ? need / (value || Infinity) : value / need);
    this._progress.text = isRank ? rankText(value) : outOf(Math.min(value, need), need);
    this._btnTake.active = state === AchievementStatus.FINISHED;
    this._taken.active = state === AchievementStatus.REWARDED;
    this._bar.node.active = state === AchievementStatus.RUNNING;
  }

  onTake(): void {
    if (this._achievement) {
      const { type, ach_id: id } = this._achievement;
      ask(
        Protocol.C_2_S_REWARD_ATHLETICS_ACHIEVEMEN,
        { type, id },
        Protocol.S_2_C_REWARD_ATHLETICS_ACHIEVEMEN,
      );
    }
  }
}

import { Account } from '@/cache/account/Account';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIView } from '@/core/common/UIView';
import { AchievementStatus } from '@/core/enum/ArenaEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Label, prefabRef, ref, ScrollView } from '@/engine';
import type { ProtocolAthleticsAchievementInfo } from '@/network/protocol/ProtocolAthletics';
import { getText } from '@/utils/getText';
import { ArenaAchievementRowView } from './ArenaAchievementRowView';

const IN_VIEW = 5;
const { FINISHED, RUNNING, REWARDED } = AchievementStatus;
const ORDER = [FINISHED, RUNNING, REWARDED];

/** Achievements of the player in the arena, with their rewards. */
export class ArenaAchievementView extends UIView {
  _rowPrefab = prefabRef();

  private _body = ref(ScrollView, 'nodeDlg/body');
  private _battles = ref(Label, 'nodeDlg/achievement/battles');
  private _bestRank = ref(Label, 'nodeDlg/achievement/bestRank');

  private _rows: ArenaAchievementRowView[] = [];

  override init(): void {
    this.on(EventEnum.ARENA_ACHIEVEMENT_REWARD_UPDATE, () => this.soon(this._refresh));
    this._refresh();
  }

  close(): void {
    this.node.active = false;
  }

  private _refresh(): void {
    const { achievementList, battleCount, bestRank } = Account.get().role.arena;
    this._battles.text = getText('athletics.achievement.battles', battleCount);
    this._bestRank.text =
      bestRank > 0
        ? getText('athletics.achievement.rank', bestRank)
        : getText('athletics.rank.none');
    const list = sorted(achievementList);
    for (const { node } of this._rows.splice(list.length)) {
      node.destroy();
    }
    for (const [index, row] of this._rows.entries()) {
      row.init(list[index]);
    }
    fillInTurns(this, list.slice(this._rows.length), IN_VIEW, (achievement) => {
      const row = instantiate(this._rowPrefab).getComponent(ArenaAchievementRowView);
      if (row) {
        this._body.content?.addChild(row.node);
        row.init(achievement);
        this._rows.push(row);
      }
    });
  }
}

/** Achievements with a waiting reward first, finished ones last. */
const sorted = (list: readonly ProtocolAthleticsAchievementInfo[]) =>
  list.toSorted((one, other) => ORDER.indexOf(one.state) - ORDER.indexOf(other.state));

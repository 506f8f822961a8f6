/*
 * Lets the player choose a boss and a difficulty, and shows the troops and rewards of the choice.
 * The rows of bosses are built once in onLoad(); refresh() then marks the chosen one and fills the
 * labels and the levels from the account's teamNumInfo. A click on a boss does not redraw anything
 * itself: it hands the choice to knightTower, and KnightTowerView calls refresh() afterwards.
 */
import { Account } from '@/cache/account/Account';
import { VexaConfig } from '@/config/VexaConfig';
import { List } from '@/core/common/List';
import { UIView } from '@/core/common/UIView';
import { KnightTowerShowEnum } from '@/core/enum/KnightTowerEnum';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { soldiersOfLastBoss } from '@/rules/knightTower';
import { type KnightBossRow, KnightTowerJson } from '@/static_data/KnightTowerJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { levelText } from '@/utils/levelText';
import { warn } from '@/utils/warn';
import { chooseLevel } from './chooseLevel';
import { shapeOf } from './guards';
import { KnightTowerBossItem } from './KnightTowerBossItem';
import { KnightTowerDropList } from './KnightTowerDropList';
import { KnightTowerLevelItem } from './KnightTowerLevelItem';

/** Number of lines for each boss. */
const SAYINGS = 3;

/** Choice of the boss and of the difficulty, with the rewards. */
export class MasterShowView extends UIView {
  _bossPrefab = prefabRef();

  private _bosses = ref(Node, 'board/bosses');
  private _levels = ref(List, 'board/levels');
  private _name = ref(Label, 'plaque/name');
  private _level = ref(Label, 'plaque/level');
  private _soldiers = ref(Label);
  private _members = ref(Label);
  private _rewards = ref(Label);
  private _drops = ref(KnightTowerDropList, 'board/reward_list');
  private _speech = ref(Node, 'speech');
  private _talk = ref(Label, 'speech/talk');

  private _callback: ((panel: KnightTowerShowEnum) => void) | null = null;
  /** The boss whose difficulties are listed. */
  private _listed: KnightBossRow | null = null;

  set changeCallback(callback: (panel: KnightTowerShowEnum) => void) {
    this._callback = callback;
  }

  override onLoad(): void {
    super.onLoad();
    this._levels.setRenderHandler(this._showLevel, this);
    // Infinity as the level brings in the bosses still too strong for the player, too;
    // _chooseBoss() turns him away from those. Empty entries in the list get no row.
    for (const boss of StaticData.instance.knightTower.getBossListByLevel(Infinity)) {
      if (boss) {
        const row = instantiate(this._bossPrefab);
        row.getComponent(KnightTowerBossItem)?.init(boss);
        row.on('click', () => this._chooseBoss(boss));
        this._bosses.addChild(row);
      }
    }
  }

  override start(): void {
    super.start();
    this._recall();
  }

  /** Shows what the player has chosen. */
  refresh(): void {
    const { teamNumInfo } = Account.get().role.knightTower;
    const { knightTower } = StaticData.instance;
    const boss = teamNumInfo && knightTower.getBossById(teamNumInfo.ident);
    // Without a known boss the panel keeps what it shows.
    if (!boss) {
      return;
    }
    const { chaos_level, num } = teamNumInfo;
    for (const row of this._bosses.children) {
      row.getComponent(KnightTowerBossItem)?.choose(boss);
    }
    this._listLevels(boss, chaos_level);
    const isLast = boss.ident === KnightTowerJson.MAX_ID;
    const army = knightTower.getBossArmyById(boss.ident, chaos_level);
    // The last boss's soldiers come from a rule and not from the army table. For the others a
    // missing army counts as 0 soldiers.
    const soldiers = isLast ? soldiersOfLastBoss(chaos_level) : (army?.soldierNum ?? 0);
    this._name.text = boss.name;
    this._level.text = levelText(chaos_level);
    this._soldiers.text = inShort(soldiers, 0);
    this._members.text = getText('kingtower.members', boss.minCount);
    this._rewards.text = num;
    // A missing troop clears the list, so that the rewards of the former choice do not stay.
    this._drops.show(knightTower.getTroopByIdLevel(boss.ident, chaos_level)?.Reward ?? []);
  }

  onTeams(): void {
    this._callback?.(KnightTowerShowEnum.SHOW_TEAM);
  }

  private _listLevels(boss: KnightBossRow, chosen: number): void {
    const levels = StaticData.instance.knightTower.getBossTroopList(boss).map(({ level }) => level);
    // Set at each refresh, also for the same boss, because _showLevel() has to mark another level
    // as chosen.
    this._levels.array = levels;
    // Only another boss makes the list scroll and the boss speak. A new difficulty for the same
    // boss must not move the list under the player's finger.
    if (boss !== this._listed) {
      this._listed = boss;
      this._speak(boss);
      // Place of the chosen level from 0 to 1: for levels 1 to 5, level 3 has index 2, and 2 / 4
      // gives 0.5. Math.max avoids 0 / 0 when there is a single level.
      const x = levels.indexOf(chosen) / Math.max(1, levels.length - 1);
      this._levels.scrollView?.scrollToFraction({ x });
    }
  }

  private _showLevel(_index: number, item: Node, level: number): void {
    // Compared with the account and not with a stored value, so the mark follows the current
    // choice. Without teamNumInfo no level is marked.
    const isChosen = level === Account.get().role.knightTower.teamNumInfo?.chaos_level;
    item.getComponent(KnightTowerLevelItem)?.show(level, isChosen);
  }

  /** Shows one of the boss's lines. */
  private _speak({ ident, mcName }: KnightBossRow): void {
    // Gives 0, 1 or 2: a random 0.7 becomes 2.1 and then 2. Each boss needs a text for all three,
    // so SAYINGS and the texts change together.
    const saying = Math.floor(Math.random() * SAYINGS);
    this._speech.position = shapeOf(mcName).speech;
    this._talk.text = getText(`kingtower.talk.${ident}.${saying}`);
  }

  private _chooseBoss({ ident, lvLimit }: KnightBossRow): void {
    const { level, knightTower } = Account.get().role;
    if (level < lvLimit) {
      warn('crossBattle.text45', lvLimit);
    } else if (knightTower.teamNumInfo?.ident !== ident) {
      knightTower.chooseBoss(ident);
    }
  }

  /** The difficulty of the player's last team serves for the next one, too. */
  private _recall(): void {
    const { KNIGHT_SELECT_BOSS_ID: boss, KNIGHT_SELECT_DIFFICULTY_LEVEL: level } = VexaConfig;
    const { teamNumInfo } = Account.get().role.knightTower;
    // The remembered level counts only for the boss it was used with, and is not chosen again if
    // it is already set.
    if (teamNumInfo?.ident === boss && teamNumInfo.chaos_level !== level) {
      chooseLevel(level);
    }
  }
}

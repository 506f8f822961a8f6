/*
 * Slides down a panel that names the winning team and lists the battles of a group, one line each.
 * init fills the winner's text and the lines and then starts the slide. A touch on the panel
 * switches it off, which also puts it back above the screen for the next showing. A tapped line
 * looks up its battle in the list that the latest init left.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { instantiate, Label, Node, type PrefabElement, ref, stopTweens, tween } from '@/engine';
import type BattleReportGroup from '@/utils/BattleReportGroup';
import type { BattleReportInfo } from '@/utils/BattleReportGroup';
import { getText } from '@/utils/getText';
import { nameAlone } from './nameAlone';

/** Heights of the panel: in sight, and above the screen. */
const SHOWN = 320;
const HIDDEN = 930;
const SLIDE = 0.2;

/** Text ids of the results. */
const OUTCOMES: Partial<Record<number, string>> = {
  [BattleResultEnum.WIN]: 'battle.group.text8',
  [BattleResultEnum.FAIL]: 'battle.group.text7',
  [BattleResultEnum.EVEN]: 'battle.group.text9',
};

/**
 * Result with the list of all battles between members; a tap on a line plays that battle in full.
 */
export class BattleGroupResult extends UIItem {
  _reportItemPrefab!: PrefabElement;

  private _winner = ref(Label, 'winner');
  private _list = ref(Node, 'report_scroll/view/content');

  private _battles: readonly BattleReportInfo[] = [];
  /** The lines made so far; they are used again whenever the panel is shown. */
  private readonly _reportLabelAry: Label[] = [];

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-end', this._hide, this);
  }

  /**
   * Runs when the panel is switched off. A slide still under way is stopped first, or it would go
   * on moving the node away from 930.
   */
  override onDisable(): void {
    stopTweens(this.node);
    this.node.y = HIDDEN;
  }

  override init(group: BattleReportGroup): void {
    this.node.active = true;
    this._winner.text = winnerOf(group);
    this._battles = group.battleReportAry;
    for (const [index, battle] of this._battles.entries()) {
      const label = this._reportLabelAry[index] ?? this._addLine(index);
      if (label) {
        label.text = describe(battle);
      }
    }
    tween(this.node).to(SLIDE, { y: SHOWN }).start();
  }

  private _hide(): void {
    this.node.active = false;
  }

  private _addLine(index: number): Label | null {
    const line = instantiate(this._reportItemPrefab);
    // The handler keeps only the index, so a line that is used again plays the battle that now
    // stands at that place.
    line.on('click', () => this._watch(index));
    this._list.addChild(line);
    const label = line.getComponentInChildren(Label);
    if (label) {
      this._reportLabelAry[index] = label;
    }
    return label;
  }

  private _watch(index: number): void {
    const report = this._battles[index]?.report;
    if (report) {
      Account.get().role.battle.realShowBattle(report.isCompress, report);
    }
  }
}

function winnerOf({ battleResult, atkTeam, defTeam }: BattleReportGroup): string {
  if (battleResult === BattleResultEnum.EVEN) {
    return getText('battle.group.text9').trim();
  }
  // WIN is told from the attackers' side; whatever is neither WIN nor EVEN names the defenders.
  const { teamName } = battleResult === BattleResultEnum.WIN ? atkTeam : defTeam;
  return teamName + getText('battle.group.text8');
}

/**
 * The outcome belongs to the name put first: FAIL gives atker, text6, defenser and then text7.
 * Without a report the line is empty, and _watch ignores a tap on it.
 */
function describe({ report }: BattleReportInfo): string {
  if (!report) {
    return '';
  }
  const outcome = OUTCOMES[report.result];
  return [
    nameAlone(report.atker.name),
    getText('battle.group.text6'),
    nameAlone(report.defenser.name),
    outcome ? getText(outcome) : '',
  ].join('');
}

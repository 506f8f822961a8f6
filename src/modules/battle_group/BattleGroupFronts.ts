import { countTo } from '@/core/common/countTo';
import { UIItem } from '@/core/common/UIItem';
import { BattleGroupTroopTypeEnum, BattleResultEnum } from '@/core/enum/BattleEnum';
import { ease, instantiate, Label, Node, prefabRef, ref, stopTweens, tween } from '@/engine';
import type BattleReportGroup from '@/utils/BattleReportGroup';
import { getText } from '@/utils/getText';
import { LordHead } from './LordHead';
import type { Lords } from './musterLords';

const { ATTACK, DEFENSE } = BattleGroupTroopTypeEnum;

/** Half the length of the bar, and the plaque's limit, which leaves room for the names. */
const HALF = 600;
const ROOM = 310;
/** Final position of the plaque after a defeat. */
const END = HALF - 54;
const MEET = 0.4;
const SLIDE = 0.3;
const SLIDING = 'sliding';
/** The rows of heads: where they end, from the middle; how far apart the heads are, unless they are more than five. */
const OUTER = 634;
const EDGE = 38;
const STEP = 64;
const ROW = 320;
const HEAD = 4;

/** The men whom two teams have left push against each other; below stand the members of both. */
export class BattleGroupFronts extends UIItem {
  _headPrefab = prefabRef();

  private _attackName = ref(Label, 'attack_name');
  private _defenseName = ref(Label, 'defense_name');
  private _blue = ref(Node, 'blue');
  private _red = ref(Node, 'red');
  private _plaque = ref(Node, 'plaque');
  private _sign = ref(Label, 'plaque/sign');
  private _attackMen = ref(Label, 'plaque/attack_men');
  private _defenseMen = ref(Label, 'plaque/defense_men');
  private _attackers = ref(Node, 'attackers');
  private _defenders = ref(Node, 'defenders');

  private _lords: Lords = { [ATTACK]: [], [DEFENSE]: [] };
  private _men = { [ATTACK]: -1, [DEFENSE]: -1 };
  private _isOver = false;

  override init({ atkTeam, defTeam }: BattleReportGroup, lords: Lords): void {
    this._lords = lords;
    this._attackName.text = atkTeam.teamName;
    this._defenseName.text = defTeam.teamName;
    this._addHeads(this._attackers, ATTACK);
    this._addHeads(this._defenders, DEFENSE);
  }

  /** Moves both fronts in from the edges. */
  begin(): void {
    this._isOver = false;
    this._sign.text = getText('battle.group.fight');
    this._showTexts(ATTACK, true);
    this._showTexts(DEFENSE, true);
    this._count();
    stopTweens(this._plaque);
    this._plaque.x = this._meeting;
    this._plaque.scale = 0;
    for (const front of [this._blue, this._red]) {
      front.scaleX = 0;
      tween(front).to(MEET, { scaleX: 1 }, ease.sineIn).start();
    }
    tween(this._plaque).delay(MEET).to(0.2, { scale: 1 }, ease.backOut).start();
  }

  /** The front of the beaten team drains away. */
  end(result: number): void {
    this._count();
    this._isOver = true;
    const isEven = result === BattleResultEnum.EVEN;
    this._sign.text = getText(isEven ? 'battle.group.even' : 'battle.group.won');
    if (!isEven) {
      const isWon = result === BattleResultEnum.WIN;
      this._showTexts(isWon ? DEFENSE : ATTACK, false);
      this._slideTo(isWon ? END : -END);
    }
  }

  override update(): void {
    if (!this._isOver) {
      this._count();
    }
    this._blue.width = HALF + this._plaque.x;
    this._red.width = HALF - this._plaque.x;
  }

  /** The first of a team is at the outer edge. */
  private _addHeads(row: Node, team: BattleGroupTroopTypeEnum): void {
    const lords = this._lords[team];
    const step = Math.min(STEP, ROW / lords.length);
    const out = team === ATTACK ? -1 : 1;
    row.width = step * (lords.length - 1) + 2 * EDGE;
    row.x = out * (OUTER - row.width / 2);
    for (const [index, lord] of lords.entries()) {
      const node = instantiate(this._headPrefab);
      node.setPosition(out * (row.width / 2 - EDGE - index * step), HEAD);
      row.addChild(node);
      node.getComponent(LordHead)?.init(lord, team);
    }
  }

  /** Shows the sums of both teams, and moves the plaque to where they meet. */
  private _count(): void {
    const [attack, defense] = [ATTACK, DEFENSE].map((team) =>
      this._lords[team].reduce((sum, { men }) => sum + men, 0),
    );
    if (attack === this._men[ATTACK] && defense === this._men[DEFENSE]) {
      return;
    }
    this._men = { [ATTACK]: attack, [DEFENSE]: defense };
    countTo(this._attackMen, attack);
    countTo(this._defenseMen, defense);
    this._slideTo(this._meeting);
  }

  private get _meeting(): number {
    const { [ATTACK]: attack, [DEFENSE]: defense } = this._men;
    const share = attack + defense > 0 ? attack / (attack + defense) : 0.5;
    return Math.max(ROOM - HALF, Math.min(HALF - ROOM, (2 * share - 1) * HALF));
  }

  private _slideTo(x: number): void {
    stopTweens(this._plaque, SLIDING);
    tween(this._plaque).tag(SLIDING).to(SLIDE, { x }, ease.sineOut).start();
  }

  private _showTexts(team: BattleGroupTroopTypeEnum, isSeen: boolean): void {
    const [name, men] =
      team === ATTACK ? [this._attackName, this._attackMen] : [this._defenseName, this._defenseMen];
    name.node.active = isSeen;
    men.node.active = isSeen;
  }
}

/*
 * Shows one of four groups of eight players and lets the player page through them. The bracket is
 * numbered like a binary tree whose nodes 4 to 7 are the roots of the groups, so the player and
 * fight numbers follow from _root. refresh settles the group before it reads _root, and _turn
 * changes the group and refreshes again.
 */
import { Competition } from '@/cache/competition/Competition';
import { Label, Node, ref } from '@/engine';
import type { SimplePlayerData } from '@/network/protocol/ProtocolCompetition';
import { getText } from '@/utils/getText';
import { BracketView } from './BracketView';
import { isOwn } from './CompetitionUtil';

const GROUPS = 4;
const IN_GROUP = 8;
const names = (row: number): string[] =>
  Array.from({ length: row }, (_, index) => `${row}_${index}`);

/** Group of the last 32 players, one of four. */
export class Player8View extends BracketView {
  private _players = names(8).map((name) => ref(Node, name));
  private _firstFights = names(4).map((name) => ref(Node, name));
  private _secondFights = names(2).map((name) => ref(Node, name));
  private _zone = ref(Label, 'zone_bg/zone');
  private _ownZone = ref(Label, 'own_zone');

  protected override readonly _rows = 3;
  private _group = 0;
  /** The zone whose groups are looked through. */
  private _level = -1;

  protected override get _root(): number {
    // Group 1 has root 5, hence players 40 to 47, first fights 20 to 23 and second fights 10 and
    // 11.
    return GROUPS + this._group;
  }

  /** Refreshes the bracket; another zone starts with its most important group. */
  override refresh(): void {
    const { zone } = Competition.instance;
    // Only a change of zone picks the group anew; otherwise the one the player has turned to would
    // be lost at the next refresh.
    if (zone !== this._level) {
      this._level = zone;
      this._group = groupToSee();
    }
    super.refresh();
    this._zone.text = getText(`competition.group.${this._group}`);
    this._showOwnGroup();
    const { _root: root } = this;
    for (const [index, node] of this._players.entries()) {
      this._refreshPlayer(node, 8 * root + index);
    }
    for (const [index, node] of this._firstFights.entries()) {
      this._refreshFight(node, 4 * root + index);
    }
    for (const [index, node] of this._secondFights.entries()) {
      this._refreshFight(node, 2 * root + index);
    }
  }

  /** Tells where the player's own group is, when he looks at another one. */
  private _showOwnGroup(): void {
    const own = Competition.instance.players.find(isOwn);
    this._ownZone.node.active = own !== undefined && groupOf(own) !== this._group;
    if (own) {
      this._ownZone.text = getText(
        'competition.group.own',
        getText(`competition.group.${groupOf(own)}`),
      );
    }
  }

  onLeftZone(): void {
    // Three steps forward are one step back modulo 4, and the sum never goes below zero: group 0
    // leads to 3.
    this._turn(GROUPS - 1);
  }

  onRightZone(): void {
    this._turn(1);
  }

  private _turn(steps: number): void {
    this._group = (this._group + steps) % GROUPS;
    this.refresh();
  }

  onFightItem4(_event: unknown, index: string): void {
    Competition.instance.fightPairReq(4 * this._root + Number(index));
  }

  onFightItem2(_event: unknown, index: string): void {
    Competition.instance.fightPairReq(2 * this._root + Number(index));
  }
}

/** The player's own group, or that of the fight that all talk about. */
function groupToSee(): number {
  const { players } = Competition.instance;
  // If the player himself is not in the list, the first one with a cheerNum of zero or more
  // decides; group 0 is the last resort.
  const player = players.find(isOwn) ?? players.find(({ cheerNum }) => cheerNum >= 0);
  return player ? groupOf(player) : 0;
}

/**
 * serialNO counts from 1: 1 to 8 give group 0, 9 gives 1 and 32 gives 3.
 */
const groupOf = ({ serialNO }: SimplePlayerData): number => Math.floor((serialNO - 1) / IN_GROUP);

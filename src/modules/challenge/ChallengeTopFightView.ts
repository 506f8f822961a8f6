/*
 * Fills the bracket from the last eight up to the champion as the lists of players arrive. For
 * each new level it looks up the same seats in the level below, marks those boxes as winners,
 * lights the arrows that follow them and greys the rest. The levels are linked by seat number
 * alone, so a lower row must already hold its players when the next one is filled. Bets are
 * matched to the boxes by name.
 */
import { Account } from '@/cache/account/Account';
import type { CupPlayer } from '@/cache/challenge/ChallengeCup';
import { UIView } from '@/core/common/UIView';
import { ChallengeTopRowEnum as Row } from '@/core/enum/ChallengeEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Node, ref } from '@/engine';
import { ChallengeArrowView } from './ChallengeArrowView';
import { ChallengeTopFightPlayerView } from './ChallengeTopFightPlayerView';

/** The bracket of the last eight. Each level is told after the one before it, so that its players are found there. */
export class ChallengeTopFightView extends UIView {
  private _top8 = ref(Node, 'top_8');
  private _top4 = ref(Node, 'top_4');
  private _top2 = ref(Node, 'top_2');
  private _top1 = ref(Node, 'top_1');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_CHALLENGE_TOP1_LOAD_SUCCESS, this._onTop1);
    this.on(EventEnum.ON_CHALLENGE_TOP2_LOAD_SUCCESS, (players) =>
      this._fillNext(players, this._top2, this._top4, Row.TOP_TOW),
    );
    this.on(EventEnum.ON_CHALLENGE_TOP4_LOAD_SUCCESS, (players) =>
      this._fillNext(players, this._top4, this._top8, Row.TOP_FOUR),
    );
    this.on(EventEnum.ON_CHALLENGE_TOP8_LOAD_SUCCESS, (players) => {
      for (const [index, box] of boxesOf(this._top8).entries()) {
        // With fewer players than boxes, the remaining boxes are left untouched.
        if (players[index]) {
          box.updatePlayer(players[index], Row.TOP_EIGHT);
        }
      }
      // The bets are matched by name, so they can only be shown once the boxes have their players.
      this._showBets();
    });
    this.on(EventEnum.ON_CHALLENGE_CHIP_UPDATE, this._showBets);
  }

  /**
   * Fills row from the front and marks in before whoever got through. Players beyond the number of
   * boxes are ignored.
   */
  private _fillNext(players: readonly CupPlayer[], row: Node, before: Node, kind: Row): void {
    const boxes = boxesOf(row);
    for (const [index, player] of players.slice(0, boxes.length).entries()) {
      boxes[index].updatePlayer(player, kind);
      const former = boxesOf(before).find(
        (box) => box.playerPos >= 0 && box.playerPos === player.pos,
      );
      if (former) {
        former.win = true;
        // The children of a row mix boxes and arrows; the arrow of a box is expected as its next
        // sibling. If something else stands there, only the box is marked.
        const next = before.children[before.children.indexOf(former.node) + 1];
        const arrow = next?.getComponent(ChallengeArrowView);
        if (arrow) {
          arrow.isOwn = former.isOwn;
          arrow.win = true;
        }
      }
    }
    // As long as the level has gaps, a missing player may still be fighting: with three players
    // for four boxes, nobody is greyed yet.
    if (players.length >= boxes.length) {
      greyOthers(before, players);
    }
  }

  private _onTop1([champion]: readonly CupPlayer[]): void {
    const [box] = boxesOf(this._top1);
    if (!champion || !box) {
      return;
    }
    box.updatePlayer(champion, Row.TOP_ONE);
    box.win = true;
    const finalist = boxesOf(this._top2).find(
      ({ playerPos }) => playerPos >= 0 && playerPos === champion.pos,
    );
    if (finalist) {
      finalist.win = true;
    }
    // One champion decides the level, so the other finalist can be greyed without a count.
    greyOthers(this._top2, [champion]);
  }

  private _showBets(): void {
    const { chipPlayers } = Account.get().role.challenge;
    // All rows are searched, but the number is only visible in the row of eight, where
    // updatePlayer shows its label.
    for (const box of [this._top8, this._top4, this._top2, this._top1].flatMap(boxesOf)) {
      const bets = chipPlayers.find(({ challenge_name }) => challenge_name === box.playerName);
      if (bets) {
        box.updateChipCount(bets.chip_count);
      }
    }
  }
}

/**
 * Children without the player component, such as arrows, are dropped.
 */
const boxesOf = (row: Node): ChallengeTopFightPlayerView[] =>
  row.children.flatMap((node) => node.getComponent(ChallengeTopFightPlayerView) ?? []);

/** Once a level is complete, everybody who has not reached it is out. */
function greyOthers(row: Node, players: readonly CupPlayer[]): void {
  for (const box of boxesOf(row)) {
    // Set for every box in both directions, so a player who got through also loses an earlier
    // grey.
    box.isOut = !players.some(({ pos }) => pos === box.playerPos);
  }
}

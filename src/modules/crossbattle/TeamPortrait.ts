/*
 * Shows the heads of the team at their seats, or the player's own head at the first seat when he
 * has no team. Team and member events run updateData, which makes a list of heads and goes through
 * the figures by index.
 */
import { Account } from '@/cache/account/Account';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Node, refs } from '@/engine';
import { figureOf } from '@/modules/competition/figures';
import { seatOrder } from './seats';
import { TeamFigure } from './TeamFigure';

/** The team round its fire; without one the player sits there alone. */
export class TeamPortrait extends UIItem {
  _figures = refs(TeamFigure);
  /** Content of the tables at free seats. */
  _free = refs(Node);

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CROSSBATTLE_HAS_NEW_TEAM, this.updateData);
    this.on(EventEnum.CROSSBATTLE_LEAVE_TEAM, this.updateData);
    this.on(EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST, this.updateData);
    this.updateData();
  }

  updateData(): void {
    const heads = CrossBattle.instance.hasTeam()
      ? seatOrder().map(({ imgType, imgID }) => figureOf({ imgType, imgID }))
      : [this._ownHead];
    // Figures and _free belong together by index, so both need the same order and _free at least
    // as many entries. Two heads fill places 0 and 1; from place 2 on the head is undefined, the
    // figure fades out and the table's content appears.
    for (const [place, figure] of this._figures.entries()) {
      figure.showMember(heads[place]);
      this._free[place].active = heads[place] === undefined;
    }
  }

  private get _ownHead(): string {
    // The account spells the field imgId, whereas figureOf takes imgID as the members have it.
    const { imgType, imgId: imgID } = Account.get().role.master;
    return figureOf({ imgType, imgID });
  }
}

import { Account } from '@/cache/account/Account';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { refs } from '@/engine';
import { figureOf } from '@/modules/competition/figures';
import { portraitOrder } from './portraitOrder';
import { TeamFigure } from './TeamFigure';

/** Who may come: their shadows stand in the open places. */
const GUESTS = ['zhaoyun', 'dianwei', 'huangzhong', 'ganning', 'sunshangxiang'];

/** The team, painted before its camp; without one the player stands there alone. */
export class TeamPortrait extends UIItem {
  _figures = refs(TeamFigure);

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CROSSBATTLE_HAS_NEW_TEAM, this.updateData);
    this.on(EventEnum.CROSSBATTLE_LEAVE_TEAM, this.updateData);
    this.on(EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST, this.updateData);
    this.updateData();
  }

  updateData(): void {
    const heads = CrossBattle.instance.hasTeam()
      ? portraitOrder().map(({ imgType, imgID }) => figureOf({ imgType, imgID }))
      : [this._ownHead];
    for (const [place, figure] of this._figures.entries()) {
      figure.showMember(heads[place] ?? GUESTS[place], !heads[place]);
    }
  }

  private get _ownHead(): string {
    const { imgType, imgId: imgID } = Account.get().role.master;
    return figureOf({ imgType, imgID });
  }
}

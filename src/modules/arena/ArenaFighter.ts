import { Account } from '@/cache/account/Account';
import { countTo } from '@/core/common/countTo';
import { UIItem } from '@/core/common/UIItem';
import { ease, Label, Node, ref, stopTweens, tween } from '@/engine';
import { StandingGeneral } from '@/modules/general/insight/StandingGeneral';
import { Protocol } from '@/network/protocol/Protocol';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { INK, QUALITY_INK } from '@/theme';
import { getText } from '@/utils/getText';

/** Distance and seconds of a step towards a challenged rival. */
const STEP = 24;
const STEP_TIME = 0.16;

/** General who fights the player's duels, or a stone figure with a plus. */
export class ArenaFighter extends UIItem {
  private _avatar = ref(StandingGeneral, 'spAvatar');
  private _ground = ref(Node, 'spAvatarBG');
  private _add = ref(Node, 'spAvatarAdd');
  private _name = ref(Label, 'plate/name');
  private _mark = ref(Node, 'plate/mark');
  private _power = ref(Label, 'plate/lblPower');

  private _id = 0;

  /** Shows a general by his id; for any whom the player does not own, nobody. */
  show(id: number): void {
    const general = Account.get().role.general.getGeneralById(id);
    const row = StaticData.instance.general.getItemById(id);
    const isOwned = general !== undefined;
    this._avatar.node.active = isOwned;
    this._ground.active = isOwned;
    this._mark.active = isOwned;
    this._add.active = !isOwned;
    this._name.text = general?.name ?? getText('athletics.choose.ask');
    this._name.node.color = general ? QUALITY_INK[general.quality_type] : INK.sand;
    countTo(this._power, general?.generalAttack ?? 0);
    if (isOwned && id !== this._id) {
      // What he wears may have changed since the last answer.
      this.watch(Protocol.C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS, { id });
    }
    this._id = isOwned ? id : 0;
    if (isOwned && row?.icon) {
      this._avatar.show(picturePath(row.icon));
    }
  }

  /** Meets somebody on his right. */
  stepForward(): void {
    const { node } = this._avatar;
    stopTweens(node);
    node.x = 0;
    tween(node).to(STEP_TIME, { x: STEP }, ease.sineOut).delay(1).to(STEP_TIME, { x: 0 }).start();
  }
}

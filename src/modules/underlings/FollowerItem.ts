/*
 * Fills one seat with the follower of its slot, or shows it as free, and lets the player release
 * him. The seat takes the server's whole answer, picks its own entry and keeps it for the question
 * asked before a release. A confirmed release goes to the server; a refusal leads to a warning and
 * a new request for the followers.
 */
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Label, Node, ref } from '@/engine';
import { standingHead } from '@/modules/arena/standingHead';
import { FeastGuest } from '@/modules/general/feast/FeastGuest';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { FollowerInfo } from '@/network/protocol/ProtocolOfficer';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { levelText } from '@/utils/levelText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

/** Height of a name above its place, and on its own plate. */
const [NAME, FREE] = [-54, -68];

/** Seat of a follower. */
export class FollowerItem extends UIItem {
  private _guest = ref(FeastGuest, 'seat/guest');
  /**
   * The same node as the guest above, held as a plain node so that the figure can be hidden when
   * the seat is empty.
   */
  private _figure = ref(Node, 'seat/guest');
  private _name = ref(Label, 'name');
  private _place = ref(Label, 'place');
  private _release = ref(Node, 'release');

  private _follower: Readonly<FollowerInfo> | null = null;

  initItem(slot: number, { followerInfo }: Answers['S_2_C_LOAD_FOLLOWER_INFO_BY_ID']): void {
    // A slot past the end of followerInfo is a free seat: with two followers, slot 2 gives null.
    const follower = followerInfo[slot] ?? null;
    this._follower = follower;
    this._figure.active = follower !== null;
    this._release.active = follower !== null;
    this._name.text = follower?.followerName ?? getText('underlings.free');
    this._name.node.y = follower ? NAME : FREE;
    this._place.text = follower ? describe(follower) : '';
    if (follower) {
      this._guest.show(standingHead(Formula.generalIcon(follower.imgType, follower.imgId)));
    }
  }

  onRelease(): void {
    const { _follower: follower } = this;
    if (follower) {
      const question = getText('underlings.release.ask', follower.followerName);
      // The id is taken from the follower the question names, so a seat refilled while the box is
      // open does not change who is released.
      MessageBox.Show(question, '', () => giveUp(follower.followerId));
    }
  }
}

const describe = ({ level, worldAreaId, areaId }: Readonly<FollowerInfo>): string =>
  `${levelText(level)}  ${StaticData.instance.worldMap.getWorldName(worldAreaId)}${areaId}`;

function giveUp(followerId: number): void {
  ask(Protocol.C_2_S_GIVE_UP_FOLLOWER, { followerId }, Protocol.S_2_C_GIVE_UP_FOLLOWER, {
    onAnswer: ({ ret }) => {
      // Another lord has conquered him meanwhile, so the seats are loaded again.
      if (ret !== ServerRetEnum.SUCCESS) {
        warn('underlings.gone');
        Connection.get().send(Protocol.C_2_S_LOAD_FOLLOWER_INFO_BY_ID);
      }
    },
  });
}

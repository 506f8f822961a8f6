import { Component, Node, Picture, ref, Sprite } from '@/engine';
import type { SimplePlayerData } from '@/network/protocol/ProtocolCompetition';
import { KitSprite } from '@/theme/KitSprite';
import type { KitPath } from '@/theme/kit';
import { showAsyncImage } from '@/utils/asyncPictures';
import { headOf } from './figures';

const OUT = 0x8d8880;

/** A fight of the bracket: swords, a drum while it is open for cheering, and in the end its winner's head. */
export class BracketFight extends Component {
  private _disc = ref(KitSprite, 'fight');
  private _sign = ref(Picture, 'fight/sign');
  private _face = ref(Node, 'fight/face');
  private _icon = ref(Sprite, 'fight/face/mask/icon');

  show(winner: SimplePlayerData | null, isOut: boolean, disc: KitPath, isCheered: boolean): void {
    this._disc.part = disc;
    this._sign.path = `ui/sign/${isCheered ? 'drum' : '征战'}`;
    this._face.active = winner !== null;
    this._icon.node.color = isOut ? OUT : 0xffffff;
    if (winner) {
      showAsyncImage(this._icon, headOf(winner));
    }
  }
}

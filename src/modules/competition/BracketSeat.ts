import { Component, Label, Node, Picture, ref, Sprite } from '@/engine';
import type { SimplePlayerData } from '@/network/protocol/ProtocolCompetition';
import { INK } from '@/theme';
import { KitSprite } from '@/theme/KitSprite';
import type { KitPath } from '@/theme/kit';
import { showAsyncImage } from '@/utils/asyncPictures';
import { headOf } from './figures';

/** Letters on gold. */
const ON_GOLD = 0x4a230c;
const OUT = 0x8d8880;
const OWN_GROUND = 'ui/kit/cells/7';

/** Seat in the bracket: a head on its side's colour, with the name. */
export class BracketSeat extends Component {
  /** Background of the heads on this side. */
  ground: KitPath = 'ui/kit/cells/2';

  private _ground = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _selected = ref(Node, 'selected');
  private _plate = ref(KitSprite, 'player');
  private _name = ref(Label, 'label');

  show(player: SimplePlayerData | null, plate: KitPath, isOwn: boolean, isOut: boolean): void {
    this._plate.part = plate;
    this._name.text = player?.name ?? '';
    this._name.node.color = isOwn ? ON_GOLD : isOut ? INK.sand : INK.cream;
    this._selected.active = isOwn;
    this._ground.part = player ? (isOwn ? OWN_GROUND : this.ground) : 'ui/kit/cellEmpty';
    this._icon.node.active = player !== null;
    this._icon.node.color = isOut ? OUT : 0xffffff;
    if (player) {
      showAsyncImage(this._icon, headOf(player));
    }
  }
}

/** Lights the line to the next fight for its winner, in gold for the player himself. */
export function lightWay(way: Node, isWon: boolean, isOwn: boolean): void {
  way.active = isWon;
  const light = way.find('light');
  if (light) {
    light.active = isOwn;
  }
  const picture = way.getComponent(Picture);
  if (isWon && picture) {
    picture.path = `${picture.path.slice(0, picture.path.lastIndexOf('/'))}/${isOwn ? 'own' : 'won'}`;
  }
}

/*
 * Shows an opponent's details and puts a portrait of each of their generals into the matching slot
 * of the formation. The view can be filled again for another player, which is all that updateView
 * does, because the slots are emptied first.
 */
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref, Sprite } from '@/engine';
import type { ProtocolTournamentTournamentPlayer as Player } from '@/network/protocol/ProtocolTournament';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

const SIZE = 88;

/** Formation of an opponent. */
export class TournamentGeneralFormationView extends UIView {
  private _server = ref(Label, 'panel/property/name/title');
  private _name = ref(Label, 'panel/property/name/value');
  private _level = ref(Label, 'panel/property/level/value');
  private _rank = ref(Label, 'panel/property/rank/value');
  private _power = ref(Label, 'panel/property/power/value');
  private _formation = ref(Node, 'panel/formation');

  override init(player: Player): void {
    this._server.text = player.server_name;
    this._name.text = player.name;
    this._level.text = player.level;
    // A rank of 0 is falsy and therefore gives the text for no rank.
    this._rank.text = player.rank || getText('athletics.rank.none');
    this._power.text = player.power;
    // Without this, the portraits of the next player would be added on top of the former ones.
    for (const slot of this._formation.children) {
      slot.destroyChildren();
    }
    for (const { id, pos } of player.generals) {
      // An id of 0 gets no portrait, and a position without a slot is skipped. A general at pos 4
      // goes to the child named pos_4.
      const slot = id !== 0 && this._formation.find(`pos_${pos}`);
      if (slot) {
        slot.addChild(this._portrait(id));
      }
    }
  }

  override updateView(player: Player): void {
    this.init(player);
  }

  private _portrait(id: number): Node {
    const node = new Node('general');
    const sprite = node.addComponent(Sprite);
    sprite.sizing = 'custom';
    node.setSize(SIZE, SIZE);
    const icon = StaticData.instance.general.getItemById(id)?.icon;
    // A general without an icon in the table still takes its slot, with an empty sprite.
    if (icon) {
      showAsyncImage(sprite, picturePath(icon));
    }
    return node;
  }
}

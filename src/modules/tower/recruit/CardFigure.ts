/*
 * Shows what a card brings, beside a board with its name. show looks up the card's gift and then
 * turns on either the general with his speech or the picture of the equipment, never both.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { Component, Label, Node, Picture, ref } from '@/engine';
import { Speech } from '@/modules/levy/Speech';
import type { GeneralCardRow } from '@/static_data/GeneralCard';
import { largePicture, pictureName, picturePath } from '@/static_data/picturePath';
import { getText } from '@/utils/getText';
import { giftOf, isEquipmentCard } from './cardGift';

/** Seconds for which somebody's words can be read. */
const SPOKEN = 6;

/** Figure behind a card: the general with his speech, or the item of equipment. */
export class CardFigure extends Component {
  private _general = ref(GeneralFigure, 'general');
  private _thing = ref(Picture, 'thing');
  private _name = ref(Label, 'board/name');
  private _board = ref(Node, 'board');
  private _speech = ref(Speech, 'speech');

  show(card: GeneralCardRow): void {
    const gift = giftOf(card);
    const isThing = isEquipmentCard(card);
    const head = picturePath(gift?.icon);
    this._board.active = true;
    // The spread splits the name into characters, one to a line; a card without a gift leaves the
    // board empty.
    this._name.text = [...(gift?.name ?? '')].join('\n');
    this._thing.node.active = isThing;
    // Set at each call, since the same figure serves cards of both kinds in turn.
    this._general.node.active = !isThing;
    this._speech.node.active = !isThing;
    if (isThing) {
      this._thing.path = largePicture(gift?.icon ?? '');
    } else {
      this._general.show(head);
      // The words are found by the name of the general's picture, not by his id.
      this._speech.say(getText(`tower.join.${pictureName(head)}`), SPOKEN);
    }
  }
}

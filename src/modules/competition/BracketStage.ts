/*
 * Draws up to two fighters on the platform, with their figures, name plates and a glow on the
 * player's own side. One call of show sets all of it from its arguments, where index 0 is the left
 * side and index 1 the right; null or a missing argument hides that side.
 */
import { Component, Label, Node, ref } from '@/engine';
import type { SimplePlayerData } from '@/network/protocol/ProtocolCompetition';
import { INK } from '@/theme';
import { KitSprite } from '@/theme/KitSprite';
import { FighterFigure } from './FighterFigure';
import { figureOf } from './figures';

const ON_GOLD = 0x4a230c;
const OUT = 0x8d8880;

export interface Fighter {
  readonly player: SimplePlayerData;
  readonly isOwn: boolean;
  readonly isOut: boolean;
}

/** The platform in the middle, where two face each other. */
export class BracketStage extends Component {
  private _figures = [ref(FighterFigure, 'left'), ref(FighterFigure, 'right')];
  private _plates = [ref(Node, 'left_name'), ref(Node, 'right_name')];
  private _glow = ref(Node, 'glow');

  show(...fighters: readonly (Fighter | null)[]): void {
    const own = fighters.findIndex((fighter) => fighter?.isOwn);
    this._glow.active = own >= 0;
    // Just the sign changes, so repeated calls do not drift: an x of -178 becomes 178 for index 1
    // and returns to -178 for index 0. Without an own fighter the index is -1 and the glow is
    // hidden.
    this._glow.x = own === 1 ? Math.abs(this._glow.x) : -Math.abs(this._glow.x);
    for (const [side, figure] of this._figures.entries()) {
      const fighter = fighters[side] ?? null;
      this._name(this._plates[side], fighter);
      figure.node.active = fighter !== null;
      if (fighter) {
        figure.colour = fighter.isOut ? OUT : 0xffffff;
        figure.show(figureOf(fighter.player));
      }
    }
  }

  private _name(plate: Node, fighter: Fighter | null): void {
    plate.active = fighter !== null;
    const label = plate.find('name')?.getComponent(Label);
    const ground = plate.getComponent(KitSprite);
    if (fighter && label && ground) {
      ground.part = fighter.isOwn ? 'ui/kit/goldTag' : 'ui/kit/plate';
      label.text = fighter.player.name;
      // Being the player's own outranks being out, so the letters still match the gold tag after a
      // defeat.
      label.node.color = fighter.isOwn ? ON_GOLD : fighter.isOut ? INK.sand : INK.cream;
    }
  }
}

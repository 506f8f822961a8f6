/*
 * Announces a match by filling a left and a right side from two player records and playing an
 * effect on the hand node. The effect is handed in by the caller, and the view remembers it so
 * that it can detach it when a different one arrives.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import type { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { Node, ref, Sprite } from '@/engine';
import { figureOf, headOf } from '@/modules/competition/figures';
import type { ProtocolTournamentTournamentPlayer as Player } from '@/network/protocol/ProtocolTournament';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

/** Frames per second of what announces the match. */
const SAMPLE = 20;

/** The two whom a match brings together, while it is announced. Whoever shows it closes it again. */
export class TournamentMatchSuccessView extends UIView {
  private _hand = ref(Node, 'container/hand');
  private _bg = ref(Node, 'container/bg');
  private _effect: SingleEffectNode | null = null;

  override init(effect: SingleEffectNode, atk_player: Player, def_player: Player): void {
    this._fill('left', atk_player);
    this._fill('right', def_player);
    // The same effect may come again and is then just replayed. A different one replaces the
    // former, which would otherwise stay under the hand node beside it.
    if (effect !== this._effect) {
      this._effect?.removeFromParent();
      this._effect = effect;
    }
    this._hand.addChild(effect);
    effect.sample = SAMPLE;
    effect.play();
  }

  private _fill(side: 'left' | 'right', player: Player): void {
    const { server_name: qu, name, level, power } = player;
    const rank = player.rank || getText('athletics.rank.none');
    const texts = { qu, name, rank, level, power };
    // The keys of texts are part of the node names: qu on the left side is written to left_qu.
    // Renaming a key therefore needs the same change in the node tree.
    for (const [part, text] of Object.entries(texts)) {
      writeText(this._bg, `${side}_${part}`, text);
    }
    const portrait = { imgType: player.img_type, imgID: player.img_id };
    const avatar = this._bg.find(`${side}_avatar`)?.getComponent(Sprite);
    if (avatar) {
      showAsyncImage(avatar, headOf(portrait));
    }
    this._bg.find(`${side}_person`)?.getComponent(GeneralFigure)?.show(figureOf(portrait));
  }
}

/*
 * Draws one seat of a cup: its pictures, its holder's name and whether it belongs to the player.
 * The entries are reused, so init must set everything that depends on the holder, and onDisable
 * clears the name and the highlight when an entry leaves the page.
 */
import { Account } from '@/cache/account/Account';
import type { CupPlayer } from '@/cache/challenge/ChallengeCup';
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref, Sprite } from '@/engine';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

const PICTURES = `${VexaPath.UI}challenge/`;
/** Signs over the player's own seat, with their light. */
const OWN = ['ui_c_324_3', 'ui_c_324_4'];
const GUARDED = ['ui_c_324_1', 'ui_c_324_2'];
const HELD = ['ui_c_286_1', 'ui_c_286_2'];

/** Letters on the player's own plate. */
export const ON_GOLD = 0x4a230c;

/** Seat of a cup with its holder. */
export class ChallengePlayerView extends UIView {
  private _bg = ref(Sprite, 'bg');
  private _selected = ref(Sprite, 'selected');
  private _name = ref(Label, 'name');
  private _own = ref(Node, 'own');

  private _player: CupPlayer | null = null;
  /**
   * Stays at -1 until init gives the entry a seat.
   */
  private _pos = -1;

  get player(): CupPlayer | null {
    return this._player;
  }

  get pos(): number {
    return this._pos;
  }

  /** Whether it is the player's own seat. */
  get isMy(): boolean {
    return this._pos === Account.get().role.challenge.challengePos;
  }

  get isNpc(): boolean {
    return this._player?.is_npc ?? false;
  }

  set playerName(name: string) {
    this._name.text = name;
  }

  set isSelected(isSelected: boolean) {
    this._selected.node.active = isSelected;
  }

  override init(player: CupPlayer): void {
    this._player = player;
    this._pos = player.pos;
    const { isChallengeApplyTime, isChallengePlaying } = Account.get().role.challenge;
    // While the cup is being played, seats held by real players get the same pictures as the
    // player's own. The sign and the letter colour below still depend on isMy alone.
    const isBright = this.isMy || (isChallengePlaying && !this.isNpc);
    const [bg, selected] = isBright ? OWN : this.isNpc ? GUARDED : HELD;
    showAsyncImage(this._bg, PICTURES + bg);
    showAsyncImage(this._selected, PICTURES + selected);
    this._own.active = this.isMy;
    this._name.node.color = this.isMy ? ON_GOLD : INK.cream;
    // During the application time the player's own seat shows the account's name instead of the
    // one in the seat data. Elsewhere a missing or empty name falls back to a general text, one
    // for guards and one for other holders.
    this.playerName =
      this.isMy && isChallengeApplyTime
        ? Account.get().role.accName
        : player.name || getText(this.isNpc ? 'dialog.challenge.text51' : 'cup.lord');
  }

  override onDisable(): void {
    super.onDisable();
    this.playerName = '';
    this.isSelected = false;
  }
}

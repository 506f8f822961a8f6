/*
 * Shows one box of the bracket and lets the player pick its occupant for a bet. The bracket fills
 * the box through updatePlayer and then sets win and isOut as later levels become known. A valid
 * tap does not mark the box directly: it sends an event that the boxes and the betting panel hear,
 * so they agree on one target.
 */
import { Account } from '@/cache/account/Account';
import type { CupPlayer } from '@/cache/challenge/ChallengeCup';
import { EventCenter } from '@/cache/EventCenter';
import { ArenaCountry, countryOf } from '@/config/CountryConfig';
import { UIView } from '@/core/common/UIView';
import { ChallengeTopTypeEnum, ChallengeTopRowEnum as Row } from '@/core/enum/ChallengeEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { sum } from '@/utils/sum';
import { ON_GOLD } from './ChallengePlayerView';

const OUT = 0x8d8880;

/**
 * Player among the last eight, under his country's standard; a tap selects him while bets are open.
 */
export class ChallengeTopFightPlayerView extends UIView {
  private _empty = ref(Node, 'empty');
  private _bg = ref(Sprite, 'bg');
  private _selected = ref(Node, 'selected');
  private _name = ref(Label, 'name');
  private _plate = ref(Node, 'plate');
  private _own = ref(Node, 'own');
  private _result = ref(Node, 'result');
  private _like = ref(Node, 'like');
  private _country = ref(Label, 'country');
  private _chip = ref(Label, 'chip');

  private _player: CupPlayer | null = null;
  private _row = Row.TOP_EIGHT;

  /** The seat; below 0 while nobody is shown. */
  get playerPos(): number {
    return this._player?.pos ?? -1;
  }

  /**
   * The name as it came in the data; for a guard the label shows a general text instead.
   */
  get playerName(): string {
    return this._player?.name ?? '';
  }

  /** Whether it is the player himself. */
  get isOwn(): boolean {
    // Read from the sign that updatePlayer switches, so it only means something after that call.
    return this._own.active;
  }

  set win(hasWon: boolean) {
    this._result.active = hasWon;
  }

  /** Whether he has lost his fight. */
  set isOut(isOut: boolean) {
    this._bg.node.color = isOut ? OUT : 0xffffff;
    this._country.node.opacity = isOut ? 120 : 255;
  }

  override onLoad(): void {
    super.onLoad();
    // Every box hears the event, so choosing one also takes the mark off the one chosen before.
    this.on(EventEnum.ON_CHALLENGE_CHIP_TARGET_SELECTED, (target) => {
      this._selected.active = target === this;
    });
  }

  /**
   * Leaves the marks for a win or a defeat as they are; the bracket sets those separately.
   */
  updatePlayer(player: CupPlayer, row: Row): void {
    this._player = player;
    this._row = row;
    const { name, country_id, is_npc } = player;
    // The player is recognised by name, not by seat, and a guard is never taken for him even if
    // the names match.
    const isOwn = !is_npc && name === Account.get().role.accName;
    this._empty.active = false;
    this._plate.active = true;
    this._bg.node.active = true;
    const standard = countryOf(is_npc ? 0 : country_id, 'nobody').name;
    showAsyncImage(this._bg, `ui/scenes/cup/standard/${standard}`);
    // Guards and countries without an entry in the table both get the guard's text.
    const country = is_npc ? 'cup.guard' : (ArenaCountry.COUNTRY[country_id]?.lang ?? 'cup.guard');
    this._country.text = getText(country);
    this._name.text = is_npc ? getText('dialog.challenge.text51') : name;
    this._name.node.color = isOwn ? ON_GOLD : INK.cream;
    this._own.active = isOwn;
    // Only real players in the row of eight show the bet signs; the same player further up the
    // bracket has none.
    const takesBets = row === Row.TOP_EIGHT && !is_npc;
    this._like.active = takesBets;
    this._chip.node.active = takesBets;
  }

  /** Updates the number of bets on him, at all levels. */
  updateChipCount(counts: readonly number[]): void {
    this._chip.text = sum(counts);
  }

  onSelect(): void {
    // Both conditions are needed: the first row stays visible in later stages, and boxes of higher
    // rows never take bets. The check of _player below keeps an unfilled box, whose row is
    // TOP_EIGHT by default, from being chosen.
    const isOpen =
      Account.get().role.challenge.challengeCCType === ChallengeTopTypeEnum.TOP_8 &&
      this._row === Row.TOP_EIGHT;
    if (isOpen && this._player && !this._player.is_npc) {
      EventCenter.instance.emit(EventEnum.ON_CHALLENGE_CHIP_TARGET_SELECTED, this);
    }
  }
}

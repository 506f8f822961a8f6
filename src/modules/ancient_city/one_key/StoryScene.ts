/*
 * Animates the hall: the player's general, at most one guest opposite him, the darkness between
 * floors and the rate. onLoad notes where everyone rests, and the later movements are measured
 * from these places, so interrupted tweens cannot shift them for good. meet and arrive first send
 * the present guest away; fight and glow work with whoever is there. The methods return at once
 * while their tweens run on, so spacing the calls is up to the caller.
 */
import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { shine } from '@/core/common/shine';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { Component, ease, Label, Node, ref, Sprite, stopTweens, tween } from '@/engine';
import { figureOf } from '@/modules/competition/figures';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { AncientHall } from '../AncientHall';

/** Encounter of the player's general. */
export type Guest = 'guard' | 'rival' | 'jade_merchant' | 'gold_merchant' | 'chest';

/**
 * Newcomers start this far from their place, guests on the right and the general on the left. He
 * also falls back by it when he loses.
 */
const STEP_IN = 70;
const LUNGE = 90;
/** The portrait of a general of his own. */
const GENERAL = 0;

/** The hall in which an exploration that goes by itself has arrived, seen through a window of its screen. */
export class StoryScene extends Component {
  private _hall = ref(AncientHall, 'room/hall');
  private _own = ref(Node, 'room/hall/own');
  private _guests = ref(Node, 'room/guests');
  private _guard = ref(Sprite, 'room/guests/guard');
  private _rival = ref(GeneralFigure, 'room/guests/rival');
  private _dark = ref(Node, 'dark');
  private _floor = ref(Label, 'floor/label');
  private _rate = ref(Label, 'rate');

  /**
   * The guest now on display, and the opponent in fight; null after arrive until somebody is met.
   */
  private _guest: Node | null = null;
  /** Places of the guests and the general at rest. */
  private readonly _places = new Map<Node, number>();

  override onLoad(): void {
    // The places have to be noted before the first movement, because x is changed by the tweens
    // afterwards. Only the general stays visible.
    for (const node of [this._own, ...this._guests.children]) {
      this._places.set(node, node.x);
      node.active = node === this._own;
    }
    this._dark.opacity = 0;
    this._rate.node.active = false;
    this.show(AncientCity.instance.curCityId, 1);
  }

  show(city: number, floor: number): void {
    this._hall.show(city, floor);
    this._floor.text = getText('ancientCity.floor', floor);
  }

  /** Down to another floor: it gets dark for a moment. */
  arrive(city: number, floor: number): void {
    this._leave();
    this._rate.node.active = false;
    void AudioMgr.instance.playSfx('39-Move');
    stopTweens(this._dark);
    // The floor is exchanged in the call between the two fades, when the darkness is complete, so
    // the change itself is not seen.
    tween(this._dark)
      .to(0.15, { opacity: 255 })
      .call(() => {
        this.show(city, floor);
        this._own.x = this._placeOf(this._own) - STEP_IN;
        this._stepIn(this._own);
      })
      .to(0.25, { opacity: 0 })
      .start();
  }

  meet(guest: Guest): void {
    // Also when the same guest is met again: he is hidden first and then steps in anew.
    this._leave();
    if (guest === 'guard') {
      this._dressGuard();
    } else if (guest === 'rival') {
      const imgID = AncientCity.instance.player?.general_id ?? 0;
      this._rival.show(figureOf({ imgType: GENERAL, imgID }));
    }
    const node = this._guests.find(guest);
    if (node) {
      this._guest = node;
      node.active = true;
      node.opacity = 0;
      // With a place at x = 290 the guest starts at 360, transparent, and slides back to 290.
      node.x = this._placeOf(node) + STEP_IN;
      this._stepIn(node);
    }
  }

  private _dressGuard(): void {
    const { curCityId, sceneData } = AncientCity.instance;
    const icon = StaticData.instance.ancientCity.getNpc(curCityId, sceneData?.cur_layer ?? 1)?.icon;
    // Without an icon the guard keeps the picture he had before.
    if (icon) {
      showAsyncImage(this._guard, picturePath(icon));
    }
  }

  /** The general rushes at his opponent; one of the two gives way. */
  fight(isWon: boolean): void {
    const { _own: own, _guest: foe } = this;
    // The place at rest, not the present x: the general may still be stepping in. From 0 he runs
    // to 90, then returns to 0 after a victory or ends at -70 after a defeat.
    const x = this._placeOf(own);
    void AudioMgr.instance.playSfx('33-Attack1');
    stopTweens(own);
    tween(own)
      .to(0.12, { x: x + LUNGE }, ease.sineIn)
      .to(0.25, { x: isWon ? x : x - STEP_IN }, ease.sineOut)
      .start();
    // The delay equals the length of the lunge, so the loser moves only when he is reached. He
    // ends transparent but active, and _leave switches him off later.
    if (foe && isWon) {
      stopTweens(foe);
      tween(foe)
        .delay(0.12)
        .to(0.3, { x: foe.x + LUNGE, opacity: 0 }, ease.sineOut)
        .start();
    }
  }

  /** Light falls on what has been found. */
  glow(): void {
    const chest = this._guests.find('chest');
    // A chest already on display is not made to step in again; only the light is repeated, as when
    // showRate follows a find.
    if (chest !== this._guest) {
      this.meet('chest');
    }
    shine(chest ?? this.node, '35-Settle');
  }

  /** Shows the multiple of the final reward. */
  showRate(rate: number): void {
    const { node } = this._rate;
    this._rate.text = getText('ancientCity.rate', rate);
    node.active = true;
    node.scale = 2;
    tween(node).to(0.3, { scale: 1 }, ease.backOut).start();
    this.glow();
  }

  private _leave(): void {
    if (this._guest) {
      // A tween still running would go on moving the hidden node and could disturb its next
      // entrance.
      stopTweens(this._guest);
      this._guest.active = false;
      this._guest = null;
    }
  }

  /**
   * Sets only the goal; the caller puts the node at its starting point beforehand.
   */
  private _stepIn(node: Node): void {
    stopTweens(node);
    tween(node)
      .to(0.25, { x: this._placeOf(node), opacity: 255 }, ease.sineOut)
      .start();
  }

  private _placeOf(node: Node): number {
    return this._places.get(node) ?? node.x;
  }
}

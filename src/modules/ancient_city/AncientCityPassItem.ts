/*
 * Lies over the picture of one pass and shows whether it is locked, how far the player has come
 * and, once chosen, what he can do there. `AncientCityMain` gives it the number first, then calls
 * `updateData` when the records change and `setExploreShow` when the choice does. Progress is read
 * from `AncientCity` at every drawing; only the number and the choice are kept here. Its buttons
 * send requests or open windows and leave the outcome to others.
 */
import { AncientCity, FirstPass } from '@/cache/ancient_city/AncientCity';
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, ease, Label, Node, ref, stopTweens, tween } from '@/engine';
import { LAST_FLOOR } from '@/rules/ancientCity';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { describeRows } from './describeRewards';
import { RewardStrip } from './RewardStrip';

const CHOSEN_SCALE = 1.1;
/** Position of the floor's number beside a seal. */
const BESIDE_SEAL = -14;

/** Overlay for the picture of a pass: its name, the player's progress and his actions. */
export class AncientCityPassItem extends UIItem {
  private _name = ref(Label, 'name/label');
  private _veil = ref(Node, 'veil');
  private _lock = ref(Node, 'lock');
  private _selected = ref(Node, 'selected');
  private _plate = ref(Node, 'plate');
  private _plateFloor = ref(Label, 'plate/floor');
  private _plateSeal = ref(Node, 'plate/seal');
  private _plateDot = ref(Node, 'plate/dot');
  private _controls = ref(Node, 'controls');
  private _floor = ref(Label, 'controls/floor');
  private _rewards = ref(RewardStrip, 'controls/rewards');
  private _claim = ref(Node, 'controls/claim');
  private _claimed = ref(Node, 'controls/claimed');
  private _sweep = ref(Button, 'controls/sweep');

  private _ident = 0;
  private _isChosen = false;

  /** The number of the pass. */
  get ident(): number {
    return this._ident;
  }

  override init(ident: number): void {
    this._ident = ident;
  }

  override onLoad(): void {
    super.onLoad();
    const { ancientCity } = StaticData.instance;
    // Puts one character on each line, so that the name runs downwards. Spreading the string keeps
    // characters outside the basic plane whole.
    this._name.text = [...(ancientCity.getItemById(this._ident)?.name ?? '')].join('\n');
    this._rewards.show(describeRows(ancientCity.getFirstPassReward(this._ident)));
    this.updateData();
  }

  canClick(): boolean {
    return AncientCity.instance.isOpen(this._ident);
  }

  private get _info() {
    return AncientCity.instance.getCityInfo(this._ident);
  }

  private get _isWon(): boolean {
    // A pass without a record counts as floor 0 and therefore as not won.
    return (this._info?.layer ?? 0) >= LAST_FLOOR;
  }

  updateData(): void {
    const isOpen = this.canClick();
    // Without a record the pass reads as unexplored, with its first reward still ahead.
    const { layer = 0, first_pass = FirstPass.AHEAD } = this._info ?? {};
    const floor =
      layer > 0 ? getText('ancientCity.floor', layer) : getText('ancientCity.unexplored');
    this._lock.active = !isOpen;
    this._veil.active = !this._isChosen;
    // A locked pass is darkened more, at 170 of 255, than an open one at 60; the chosen one has no
    // veil.
    this._veil.opacity = isOpen ? 60 : 170;
    this._plate.active = isOpen && !this._isChosen;
    this._plateFloor.text = floor;
    this._plateSeal.active = this._isWon;
    this._plateFloor.node.x = this._isWon ? BESIDE_SEAL : 0;
    this._floor.text = floor;
    // The dot sits on the plate, which is hidden for the chosen pass; there the claim button shows
    // the same state. While the reward is ahead, neither claim nor claimed appears.
    this._plateDot.active = first_pass === FirstPass.READY;
    this._claim.active = first_pass === FirstPass.READY;
    this._claimed.active = first_pass === FirstPass.TAKEN;
    this._sweep.interactable = this._isWon;
  }

  /** The chosen pass stands out and shows what can be done there. */
  setExploreShow(isShown: boolean): void {
    const { _controls: controls, node } = this;
    // The same choice is set again after each enter event, and without this check the controls
    // would fade in anew each time.
    if (isShown !== this._isChosen) {
      this._isChosen = isShown;
      // The parent is the button with the picture, so picture and overlay grow together.
      this._grow(node.parent ?? node);
      controls.opacity = 0;
      // The controls wait until the growth has begun and are fully visible after 0.23 seconds.
      tween(controls).delay(0.08).to(0.15, { opacity: 255 }).start();
    }
    controls.active = isShown;
    this._selected.active = isShown;
    this.updateData();
  }

  private _grow(leaf: Node): void {
    // A quick change of choice would otherwise leave two tweens pulling the scale in different
    // directions.
    stopTweens(leaf);
    // True becomes 1, which lifts the enlarged pass above neighbours at 0 that it may overlap.
    leaf.zIndex = Number(this._isChosen);
    tween(leaf)
      .to(0.2, { scale: this._isChosen ? CHOSEN_SCALE : 1 }, ease.backOut)
      .start();
  }

  onExplore(): void {
    const { instance: city } = AncientCity;
    if (city.exploreTimesCheck()) {
      // No window is opened here: `AncientCityMain` does that when the scene event arrives.
      city.msg.enterSceneReq(this._ident, 1);
    }
  }

  onSweep(): void {
    UIManager.instance.open(ViewModule.ANCIENT_CITY_SWEEP);
  }

  onOneKey(): void {
    UIManager.instance.open(ViewModule.ANCIENT_CITY_ONE_KEY);
  }

  onClaim(): void {
    // The first pass event leads `AncientCityMain` to redraw the items and show the goods.
    AncientCity.instance.msg.firstPassRewardReq(this._ident);
  }
}

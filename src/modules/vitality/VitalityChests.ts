/*
 * Draws six chests along a progress bar and asks the server for their rewards. Each record passed
 * to show picks the list of thresholds, and _updateVitalityUi derives from credit and the
 * rewardTaken bits whether a chest is closed, waiting or open. The record is kept by reference, so
 * an owner that raises its credit only has to call _updateVitalityUi again. A tap claims one chest
 * and marks it in the record at once, whereas claimAll remembers its chests in _asked until the
 * next record.
 */
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIItem } from '@/core/common/UIItem';
import { cloneNode, Label, Node, type PointerInput, ProgressBar, ref, WrapMode } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { LivenessBoxRow } from '@/static_data/LivenessJson';
import { StaticData } from '@/static_data/StaticData';
import { nameOfReward, toastRewards } from './livenessRewards';

const PLACES = [0, 1, 2, 3, 4, 5];

/** The six chests over the player's vitality: each opens at a threshold of its own. */
export class VitalityChests extends UIItem {
  private _numNode = ref(Label, 'num');
  private _signPrBar = ref(ProgressBar, 'bar');
  private _spPoints = PLACES.map((place) => ref(Node, `spPoint${place}`));
  private _items = PLACES.map((place) => ref(Node, `item${place}`));
  private _scores = PLACES.map((place) => ref(Label, `item${place}/score`));
  private _rewordInfo = ref(Node, 'rewordInfo');
  private _line = ref(Node, 'tips');

  private _info: Answers['S_2_C_VITALITY_INFO'] | null = null;
  /**
   * Needs a row for each of the six places, since the chests read it by their index.
   */
  private _livenessJson: readonly LivenessBoxRow[] = [];
  /** Chests that have been asked for all together; the next record tells what has come of it. */
  private readonly _asked = new Set<number>();

  override onLoad(): void {
    super.onLoad();
    this._rewordInfo.active = false;
    this._line.active = false;
    for (const [index, item] of this._items.entries()) {
      item.find('getStatus')?.on('touch-start', () => this._getLiveReward(index));
      const closed = item.find('close');
      closed?.on('touch-start', () => this._dispReward(index));
      // A touch that slides away ends with touch-cancel instead of touch-end, and without both the
      // preview would stay open.
      closed?.on('touch-end', this._hidePreview, this);
      closed?.on('touch-cancel', this._hidePreview, this);
    }
  }

  /** Takes a new record of the server. */
  show(info: Answers['S_2_C_VITALITY_INFO']): void {
    const { livenessJson } = StaticData.instance;
    const list = info.inNationalWar === 1 ? 'RLLivenessList' : 'LivenessList';
    this._info = info;
    this._livenessJson = Object.values(livenessJson.getItemByKey(list)[0].Liveness);
    // The new rewardTaken now decides, so a chest whose claim did not succeed can be asked for
    // again.
    this._asked.clear();
    this._updateVitalityUi();
  }

  _updateVitalityUi(): void {
    const info = this._info;
    if (!info) {
      return;
    }
    this._numNode.text = info.credit;
    this._showProgress(info.credit);
    for (const [index, item] of this._items.entries()) {
      const isReached = info.credit >= this._livenessJson[index].credit;
      // A taken bit counts only once the threshold is reached; below it the chest stays closed.
      const isTaken = isReached && this._isTaken(index);
      this._scores[index].text = this._livenessJson[index].credit;
      dress(item, { close: !isReached, open: isTaken, getStatus: isReached && !isTaken });
      // The old effect goes before light adds another, or each redraw would stack one more on the
      // chest.
      item.find('getStatus')?.find('effect')?.destroy();
      if (isReached && !isTaken) {
        light(item.find('getStatus'));
      }
    }
  }

  /** Asks for all chests that wait. */
  claimAll(): void {
    // Sends one request per waiting chest and leaves rewardTaken alone; _asked is what stops a
    // second request from a tap or another call.
    for (const [index, { credit }] of this._livenessJson.entries()) {
      if (this._isReady(index) && !this._asked.has(index)) {
        const item = this._items[index];
        dress(item, { open: true });
        item.find('getStatus')?.find('effect')?.destroy();
        this._asked.add(index);
        ask(Protocol.C_2_S_VITALITY_TAKE_REWARD, { credit }, []);
      }
    }
  }

  /** The first step leads to the first chest, all others are as long as that to the second. */
  private _showProgress(credit: number): void {
    const step = 1 / this._livenessJson.length;
    const [first, second] = this._livenessJson;
    // With thresholds 20 and 40 and six chests, a credit of 30 gives 10 / 20 of a step plus one
    // step, so a share of 0.25. That is one and a half steps, and only the first point lights up.
    const share =
      credit <= first.credit
        ? (credit / first.credit) * step
        : ((credit - first.credit) / (second.credit - first.credit)) * step + step;
    // Credit beyond the last step would overfill the bar; at 1 all six points are lit.
    const progress = Math.min(1, share);
    this._signPrBar.progress = progress;
    // A hair's breadth more, since sixths are not exact.
    const reached = Math.trunc(progress / step + 1e-9);
    for (const [index, point] of this._spPoints.entries()) {
      point.active = index < reached;
    }
  }

  /**
   * One bit per chest, the lowest for the first: a rewardTaken of 5 means that chests 0 and 2 are
   * taken.
   */
  private _isTaken(index: number): boolean {
    return ((this._info?.rewardTaken ?? 0) & (1 << index)) !== 0;
  }

  private _isReady(index: number): boolean {
    const credit = this._info?.credit ?? 0;
    return credit >= this._livenessJson[index].credit && !this._isTaken(index);
  }

  private _getLiveReward(index: number): void {
    if (!this._info || !this._isReady(index) || this._asked.has(index)) {
      return;
    }
    const { credit, rewards } = this._livenessJson[index];
    dress(this._items[index], { open: true, getStatus: false });
    // Set before any answer, so a second tap finds the chest taken and a redraw keeps it open. The
    // server is told the threshold, not the index.
    this._info.rewardTaken |= 1 << index;
    toastRewards(rewards);
    ask(Protocol.C_2_S_VITALITY_TAKE_REWARD, { credit }, []);
  }

  // Contents of a chest, shown while a finger rests on it

  private _dispReward(index: number): void {
    if (!this._info) {
      return;
    }
    // The lines are cloned for each touch, so those of the last chest must go first.
    this._rewordInfo.destroyChildren();
    for (const name of this._livenessJson[index].rewards.split(',').map(nameOfReward)) {
      if (name) {
        const line = cloneNode(this._line);
        // The template was hidden in onLoad, so its clone has to be switched on.
        line.active = true;
        this._rewordInfo.addChild(line);
        // Switched on only with a first line, so a chest without a readable reward opens no empty
        // box.
        this._rewordInfo.active = true;
        const label = line.getComponent(Label);
        if (label) {
          label.text = name;
        }
      }
    }
    this._rewordInfo.x = this._items[index].x;
  }

  private _hidePreview(_event: PointerInput): void {
    this._rewordInfo.active = false;
  }
}

/**
 * Parts that are not named keep their state, and a name that the item lacks is skipped.
 */
function dress(item: Node, parts: Readonly<Record<string, boolean>>): void {
  for (const [name, isShown] of Object.entries(parts)) {
    const part = item.find(name);
    if (part) {
      part.active = isShown;
    }
  }
}

/**
 * The name is what _updateVitalityUi and claimAll look for when they remove the light.
 */
function light(place: Node | null): void {
  const effect = new SingleEffectNode();
  effect.name = 'effect';
  place?.addChild(effect);
  effect.load(`${VexaPath.EFFECT_UI}QT_003_2`, true, WrapMode.Loop, false);
}

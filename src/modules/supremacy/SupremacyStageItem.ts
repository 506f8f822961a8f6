/*
 * Draws one stage of the archive in one of three shapes and keeps its state and red dot current.
 * init fills in the stage and draws it once; after that events refresh the dot, and a timer
 * refreshes the state text. HistoryScroll chooses the shape and the width through lie and moves
 * the node itself, so this class sets its size but not its position.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite, Toggle } from '@/engine';
import type { SupremacyTaskRow } from '@/static_data/SupremacyJson';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { stateOf } from './leftTime';

/** State of a stage in the archive. The open one shows only its red dot. */
type Lie = 'closed' | 'open' | 'tied';

const HEIGHT = { leaf: 172, tied: 68 } as const;
/** Heights of the name and of the state below it. */
const WORDS = { leaf: [-46, -71], tied: [11, -14] } as const;

/** A stage in the list of all stages. */
export class SupremacyStageItem extends UIItem {
  private _leaf = ref(Node, 'leaf');
  private _view = ref(Sprite, 'leaf/view');
  private _tied = ref(Node, 'tied');
  private _words = ref(Node, 'words');
  private _name = ref(Label, 'words/name');
  private _state = ref(Label, 'words/state');
  private _number = ref(Label, 'words/number');
  private _redPoint = ref(Node, 'red_point');
  private _toggle = ref(Toggle, '');

  private _stage = 0;

  override init({ ident, name }: SupremacyTaskRow): void {
    // Has to be set before the two calls at the end, which look up the state and the reward by
    // this number.
    this._stage = ident;
    this._name.text = name;
    this._number.text = getText('supremacy.state.number', ident);
    showAsyncImage(this._view, `${VexaPath.MODULES_UI}Supremacy/ui_a_3043_${ident}`);
    this._showState();
    this._showRedPoint();
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.SUPREMACY_ON_TAKE_REWAD, this._showRedPoint);
    this.on(EventEnum.SUPREMACY_ON_LIST_INFO, this._showRedPoint);
  }

  override start(): void {
    this.schedule(() => this._showState(), 1);
  }

  get stage(): number {
    return this._stage;
  }

  get hasReward(): boolean {
    return Account.get().role.supremacy.hasReward(this._stage);
  }

  choose(): void {
    this._toggle.isChecked = true;
  }

  lie(lie: Lie, width: number): void {
    const kind = lie === 'tied' ? 'tied' : 'leaf';
    this.node.setSize(width, HEIGHT[kind]);
    // An open leaf hides its picture and its words. The visibility of the dot is left alone here,
    // so _showRedPoint decides on it in all three shapes.
    this._leaf.active = lie === 'closed';
    this._tied.active = lie === 'tied';
    this._words.active = lie !== 'open';
    this._number.node.active = lie === 'closed';
    [this._name.node.y, this._state.node.y] = WORDS[kind];
    // Half the size less 4 on both axes: a closed leaf of 138 × 172 gives (65, 82), a tied stage
    // of 208 × 68 gives (100, 30).
    this._redPoint.setPosition(width / 2 - 4, HEIGHT[kind] / 2 - 4);
  }

  private _showState(): void {
    this._state.text = stateOf(this._stage);
  }

  private _showRedPoint(): void {
    this._redPoint.active = this.hasReward;
  }
}

/*
 * Shows the current place with its weather, people and remaining talks, switches between bridge
 * and terrace, and runs the automatic meetings. Those go in steps driven by events:
 * `_startAutoFind` stores the number and the wanted ids, and each `_doAutoFind` either visits a
 * wanted person or pays for a search. The next step waits for the event that asks for it. A stop
 * goes through `stopAutoFind`, whose event leads to `_onAutoFindStopped`, where the remaining
 * state is reset.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { EventPayloads } from '@/cache/EventPayloads';
import { coverWindow } from '@/core/common/coverWindow';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, RichText, ref, refs, Sprite } from '@/engine';
import { isWonByGifts } from '@/rules/confidants';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { FALLING } from '../places';
import { BridgeSearches } from './BridgeSearches';
import { Falling } from './Falling';
import { TerraceList } from './TerraceList';

const { CONFIDANT_TOTAL_TALKS, JUFU_OPEN_LV } = CommonConfig;
/** Colour of the heart for a used talk. */
const SPENT = 0x4a3a34;

/** Bridge where the player meets people, at one of the city's places. */
export class ConfidantSearchPanel extends BridgeSearches {
  _hearts = refs(Node);
  _falling = refs(Falling);

  private _place = ref(Node, 'bg/bgMask');
  private _sceneSpr = ref(Sprite, 'bg/bgMask/sceneSpr');
  private _sceneBoard = ref(Node, 'bg/sceneName');
  private _sceneName = ref(Label, 'bg/sceneName/label');
  private _searchHint = ref(RichText, 'bg/hintBar/searchHint');
  private _hint240 = ref(Node, 'bg/hintBar/hint240');
  private _hintBar = ref(Node, 'bg/hintBar');
  private _drops = ref(Node, 'bg/drops');
  private _btnTongQue = ref(Node, 'bg/btnTongQue');
  private _searchNode = ref(Node, 'bg/bottomBar/searchNode');
  private _tongQueNode = ref(Node, 'bg/bottomBar/tongQueNode');
  private _talkNumLb = ref(Label, 'bg/bottomBar/searchNode/talkNumLb');
  private _price = ref(Label, 'bg/bottomBar/searchNode/btnHigh/price/label');
  private _oneKeyLabel = ref(Label, 'bg/bottomBar/searchNode/btnOneKeySearch/label');
  private _oneKeyLight = ref(Node, 'bg/bottomBar/searchNode/btnOneKeySearch/light');
  private _platesNode = ref(Node, 'bg/plates');
  private _terrace = ref(TerraceList, 'bg/svTongQue');

  /** Remaining automatic meetings, and the people to meet. */
  private _oneKeyNum = 0;
  private _oneKeyNpcMap: ReadonlyMap<number, number> = new Map();
  private _oneKeyConMap: ReadonlyMap<number, number> = new Map();
  /** Brings back the person of a meeting that the server has not granted. */
  private _putBack: (() => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    this._hint240.active = Account.get().role.level < JUFU_OPEN_LV;
    coverWindow(this._place);
    this.showTongQuePanel(false);
    // Automatic meetings may already be marked as running in the model when the view loads, so the
    // button must take its state from there.
    this._changeOneKeyState();
    this.on(EventEnum.CONFIDANT_INFO_UPDATE, this.updateInfo);
    this.on(EventEnum.CONFIDANT_UPDATE_TALK_NUM, this.npcRewardCallBack);
    this.on(EventEnum.CONFIDANT_START_AUTO_FIND, this._startAutoFind);
    this.on(EventEnum.CONFIDANT_DO_NEXT_AUTO_SEARCH, this._doAutoFind);
    this.on(EventEnum.CONFIDANT_STOP_AUTO_FIND, this._onAutoFindStopped);
    this.on(EventEnum.CONFIDANT_PERSON_INFO_UPDATE, this._tongqueInfoUpdate);
  }

  // Display

  updateInfo(): void {
    this.updateTalkNum();
    this._setClanTimes();
    this._price.text = this._model.getHightSearchCost();
    const scene = StaticData.instance.types.getConfidantSceneInfo(this._model.placeId);
    // For a place without data the previous name and picture stay.
    if (scene) {
      this._sceneName.text = scene.name;
      showAsyncImage(this._sceneSpr, picturePath(scene.icon));
    }
    for (const field of this._falling) {
      field.show(FALLING[this._model.placeId]);
    }
    this._drops.active = FALLING[this._model.placeId] === 'rain';
    this._updatePeople();
    this._checkShowCd();
    // A hidden terrace isn't filled, because `showTongQuePanel` fills it whenever it is opened.
    if (this._terrace.node.active) {
      this._terrace.fill();
    }
  }

  updateTalkNum(): void {
    // Never falls below 0, even if more talks are counted than the total. With 3 left, hearts 0 to
    // 2 are bright and the others dark.
    const left = Math.max(0, CONFIDANT_TOTAL_TALKS - this._model.talkNum);
    this._talkNumLb.text = `${getText('wifeandson.talkleft')}${left}/${CONFIDANT_TOTAL_TALKS}`;
    for (const [index, heart] of this._hearts.entries()) {
      heart.color = index < left ? 0xffffff : SPENT;
    }
  }

  private _setClanTimes(): void {
    const { surplusLookforCount: left } = this._model;
    this._searchHint.text = markedText('wifeandson.highfind.left2', left);
  }

  /** Lets a person leave after his gift. */
  npcRewardCallBack(record?: ConfidantData): void {
    // The meeting has been granted, so the way back is forgotten; otherwise a later stop would
    // return this person to the bridge.
    this._putBack = null;
    this.updateTalkNum();
    // Without a record just the number of talks is renewed, and nobody leaves.
    if (record) {
      this._clearSlot(record.id);
    }
  }

  // Ladies of the terrace

  onTongQue(): void {
    this.showTongQuePanel(true);
  }

  onBack(): void {
    this.showTongQuePanel(false);
  }

  /**
   * Bridge and terrace exclude each other: whatever belongs to one is hidden while the other is
   * shown. The figures are hidden, not removed, so they are still there on the way back.
   */
  showTongQuePanel(isShown: boolean): void {
    this._terrace.node.active = isShown;
    this._tongQueNode.active = isShown;
    for (const node of [
      this._searchNode,
      this._peopleLayout,
      this._platesNode,
      this._hintBar,
      this._btnTongQue,
      this._sceneBoard,
    ]) {
      node.active = !isShown;
    }
    if (isShown) {
      this._terrace.fill();
    }
  }

  private _tongqueInfoUpdate(record: ConfidantData): void {
    if (this._terrace.node.active) {
      this._terrace.renew(record);
    }
  }

  // Automatic meetings

  onOneKeySearch(): void {
    if (this._model.isAutoTalking) {
      this.stopAutoFind();
    } else {
      UIManager.instance.open(ViewModule.CONFIDANT_ONEKEY_FIND_VIEW);
    }
  }

  private _startAutoFind({
    times,
    nMap,
    cMap,
  }: EventPayloads[EventEnum.CONFIDANT_START_AUTO_FIND]): void {
    // Ladies who are won by gifts are taken out of the selection, since an automatic meeting is a
    // talk. If nobody else was chosen, the run doesn't start and a warning appears.
    const isTalker = (id: number) => !isWonByGifts(this._model.getTongQueData(id));
    this._oneKeyNum = times;
    this._oneKeyNpcMap = nMap;
    this._oneKeyConMap = new Map([...cMap].filter(([id]) => isTalker(id)));
    if (this._oneKeyNpcMap.size + this._oneKeyConMap.size > 0) {
      this._doAutoFind();
    } else {
      warn('confidant.search.gifts');
    }
  }

  private _doAutoFind(): void {
    this.node.active = true;
    // The number falls in `_visit` alone, so paid searches don't use it up: 3 means three
    // meetings, with as many searches between them as it takes.
    if (this._oneKeyNum <= 0) {
      this.stopAutoFind();
      return;
    }
    EventCenter.instance.emit(EventEnum.CONFIDANT_HIDE_TALK_PANEL);
    // Set before the button is redrawn, which reads this flag. It also blocks taps on people in
    // `_meet` during the run.
    this._model.isAutoTalking = true;
    this._changeOneKeyState();
    // If several wanted people are present, the one who arrived first is visited, and the others
    // wait for later steps.
    const wanted = [...this._itemMap.keys()].find(
      (id) => this._oneKeyNpcMap.has(id) || this._oneKeyConMap.has(id),
    );
    const record = wanted === undefined ? null : this._itemMap.get(wanted)?.dataInfo;
    // With nobody wanted on the bridge, a search is paid for without any question. Too little gold
    // returns false and stops the run below; a refusal by the server stops it later through the
    // callback.
    const goesOn = record ? this._visit(record) : this._searchHigh(() => this.stopAutoFind());
    if (!goesOn) {
      this.stopAutoFind();
    }
  }

  /** Starts a meeting. The place is emptied first, since the visit redraws the bridge. */
  private _visit(record: ConfidantData): boolean {
    const { npcIdArr } = this._model;
    const slot = npcIdArr.indexOf(record.id);
    // Writes into the array held now. If a new list has replaced it in the model by then, the old
    // one is changed and the new crowd stays as it is.
    const putBack = () => {
      npcIdArr[slot] = record.id;
    };
    npcIdArr[slot] = -1;
    if (!this._model.doAutoTalk(record)) {
      // The talk didn't start, so the id returns to its place at once. The caller then stops the
      // run, which draws the people again.
      putBack();
      return false;
    }
    // Kept until `npcRewardCallBack` confirms the meeting or a stop brings the person back.
    this._putBack = putBack;
    this._oneKeyNum--;
    // The place is already -1, so this call just sends the figure away and updates the notice for
    // an empty bridge.
    this._clearSlot(record.id);
    return true;
  }

  stopAutoFind(): void {
    // Cleared before the event, because its handler redraws the button from this flag.
    this._model.isAutoTalking = false;
    EventCenter.instance.emit(EventEnum.CONFIDANT_STOP_AUTO_FIND);
  }

  private _onAutoFindStopped(): void {
    // The id must be back in the list before `_updatePeople`, which then finds no figure for it
    // and lets the person walk in again.
    this._putBack?.();
    this._putBack = null;
    this._updatePeople();
    // With the number at 0, a request for the next step that still comes in ends in another stop
    // instead of a new meeting.
    this._oneKeyNum = 0;
    this._oneKeyNpcMap = new Map();
    this._oneKeyConMap = new Map();
    this._changeOneKeyState();
  }

  private _changeOneKeyState(): void {
    const isRunning = this._model.isAutoTalking;
    this._oneKeyLabel.text = getText(isRunning ? 'confidant.search.stop' : '3514');
    this._oneKeyLight.active = isRunning;
  }
}

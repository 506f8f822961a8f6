/*
 * Draws one person with umbrella and name plate, and moves them in and out. A new figure needs
 * `initData`, then `stand`, then `arrive`, since each step builds on the one before; `leave` ends
 * with the node's destruction. Two pictures make up the umbrella: the cover hides the face and
 * fades out as it rises, while the umbrella behind the head fades in. The plate can hang under
 * another parent, so it is placed, faded and destroyed separately from the figure.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import {
  CONFIDANT_ICON_TYPE,
  CONFIDANT_NPC_TYPE,
  CONFIDANT_WOMEN_TYPE,
} from '@/core/enum/ConfidantEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { ease, Label, Node, ref, Sprite, stopTweens, tween } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { fileOf } from '../ladyPictures';
import type { Spot } from './spotOf';

const SCENE = 'ui/scenes/confidant_search/';
const COLOURS = ['teal', 'plum', 'red', 'blue', 'ochre'] as const;
/** Places of the umbrella: behind the head, and in front of the face. */
const LIFTED = { x: 42, y: 176, angle: 0 } as const;
const LOWERED = { x: -2, y: 134, angle: 0 } as const;

/** Seconds and distance of a walk, and the delay of the next person. */
const WALK = { seconds: 0.24, way: 60 } as const;
/**
 * `apart` is the extra wait of each further person, so the umbrellas open one after another.
 */
const LIFT = { seconds: 0.22, apart: 0.09 } as const;
const LOWER = { seconds: 0.16, apart: 0.06 } as const;

/** Person on the bridge under an umbrella, which hides the face until it is lifted. */
export class ConfidantSearchItem extends UIItem {
  private _umbrella = ref(Sprite, 'umbrella');
  private _person = ref(Sprite, 'person');
  private _light = ref(Node, 'light');
  private _cover = ref(Sprite, 'cover');
  private _plate = ref(Node, 'plate');
  private _board = ref(Node, 'plate/board');
  private _name = ref(Label, 'plate/name');
  private _seal = ref(Node, 'plate/seal');
  private _sealText = ref(Label, 'plate/seal/label');
  private _heart = ref(Node, 'plate/heart');
  private _level = ref(Label, 'plate/heart/level');

  private _data: ConfidantData | null = null;
  private _index = -1;

  get dataInfo(): ConfidantData | null {
    return this._data;
  }

  /** Index among the present people. */
  get index(): number {
    return this._index;
  }

  /** Name plate in front of the bridge. */
  get plate(): Node {
    return this._plate;
  }

  /** @param isUpdate Whether only the person's record has changed. */
  initData(record: ConfidantData, isUpdate: boolean, slot: number): void {
    this._data = record;
    if (!isUpdate) {
      this._index = slot;
      // The colours repeat after five places: slot 6 gives 6 % 5 = 1, which is plum. The slot must
      // not be negative here, or no colour is found.
      const umbrella = `${SCENE}umbrella/${COLOURS[slot % COLOURS.length]}`;
      showAsyncImage(this._umbrella, umbrella);
      showAsyncImage(this._cover, `${umbrella}/outside`);
      showAsyncImage(this._person, `${SCENE}person/${fileOf(record)}`);
    }
    this._showPlate(record);
  }

  private _showPlate({ id, name, nameColor, type, iconType, dearLv }: ConfidantData): void {
    const isBeauty = type === CONFIDANT_NPC_TYPE.BEAUTY;
    const { confidant } = Account.get().role;
    // A confidant shows the heart even at level 0; other ladies need a level above 0.
    const isKnown = isBeauty && (dearLv > 0 || confidant.getIsConfidant(id));
    this._name.text = name;
    this._name.node.color = nameColor;
    this._heart.active = isKnown;
    this._level.text = dearLv;
    this._seal.active = !isBeauty;
    // The text is split into single characters, and `sealOf` picks one of them by its index from 0
    // to 3.
    this._sealText.text = isBeauty ? '' : [...getText('confidant.seals')][sealOf(id, iconType)];
    const hasMark = isKnown || !isBeauty;
    // The width is read after the new name is set. A name 42 wide with a mark gives a board of
    // 100, with the seal at 23 - 50 = -27 or the heart at 14 - 50 = -36. Seal and heart never show
    // together, since one needs a lady and the other excludes her.
    const width = this._name.node.width + (hasMark ? 58 : 30);
    this._board.width = width;
    this._name.node.x = hasMark ? 14 : 0;
    this._seal.x = 23 - width / 2;
    this._heart.x = 14 - width / 2;
  }

  // Movements

  stand({ x, y, scale, order }: Spot): void {
    this.node.setPosition(x, y);
    this.node.scale = scale;
    this.node.zIndex = order;
    // The plate doesn't move with the figure once it has another parent, so it gets its own
    // position, 35 away in y.
    this._plate.setPosition(x, y - 35);
  }

  /** Walks in from the right, and then lifts the umbrella. */
  arrive(turn: number): void {
    const { node, _cover: cover, _umbrella: umbrella, _plate: plate } = this;
    const isRare = this._data?.iconType === CONFIDANT_ICON_TYPE.TYPE_3;
    const { x } = node;
    // Newcomers walk in together and wait with lifting. For turn 2 the umbrella starts to rise at
    // 0.24 + 2 * 0.09 = 0.42 seconds, and the plate appears from 0.64.
    const lifted = WALK.seconds + turn * LIFT.apart;
    umbrella.node.opacity = 0;
    plate.opacity = 0;
    cover.node.active = true;
    // Puts the cover back in front of the face, fully visible, as the start of the lifting.
    Object.assign(cover.node, LOWERED, { opacity: 255, scale: 1 });
    // `x` was read before this shift and remains the end of the walk.
    node.x = x + WALK.way;
    node.opacity = 0;
    tween(node).to(WALK.seconds, { x, opacity: 255 }, ease.sineOut).start();
    tween(cover.node)
      .delay(lifted)
      .to(LIFT.seconds, { ...LIFTED, scale: 0.94, opacity: 0 }, ease.sineOut)
      .start();
    tween(umbrella.node).delay(lifted).to(LIFT.seconds, { opacity: 255 }, ease.sineOut).start();
    tween(plate)
      .delay(lifted + LIFT.seconds)
      .to(0.12, { opacity: 255 })
      .start();
    if (isRare) {
      this._shine(lifted);
    }
  }

  private _shine(delay: number): void {
    const { _light: light } = this;
    // Made transparent before it is activated, so the light doesn't flash up during the delay. It
    // then begins together with the lifting of the umbrella.
    light.opacity = 0;
    light.active = true;
    tween(light)
      .delay(delay)
      .call(() => void AudioMgr.instance.playSfx('34-Develop'))
      .to(0.3, { opacity: 255 })
      .delay(1)
      .to(0.8, { opacity: 0 })
      .start();
  }

  /** Lowers the umbrella and walks off; then the item is removed. */
  leave(turn: number): void {
    const { node, _cover: cover, _plate: plate } = this;
    // Without a record the figure no longer responds to taps while it walks off.
    this._data = null;
    // An arrival still under way would otherwise go on changing position and opacity against the
    // departure.
    stopTweens(node);
    stopTweens(plate);
    tween(plate).to(0.1, { opacity: 0 }).start();
    tween(cover.node)
      .delay(turn * LOWER.apart)
      .to(LOWER.seconds, { ...LOWERED, scale: 1, opacity: 255 }, ease.sineOut)
      .start();
    // The walk starts when the umbrella is down. For turn 2 that is 2 * 0.06 + 0.16 = 0.28
    // seconds, and the node is destroyed after 0.52.
    tween(node)
      .delay(turn * LOWER.apart + LOWER.seconds)
      .to(WALK.seconds, { x: node.x - WALK.way, opacity: 0 }, ease.sineIn)
      .call(() => node.destroy())
      .start();
  }

  override onDestroy(): void {
    // A plate under another parent isn't destroyed along with this node. If the whole view is
    // closing, that parent may have destroyed it already.
    if (this._plate.isValid) {
      this._plate.destroy();
    }
    super.onDestroy();
  }
}

/** Index of the seal: merchant, rich man, great house or traveller. */
function sealOf(id: number, iconType: CONFIDANT_ICON_TYPE): number {
  if (iconType === CONFIDANT_ICON_TYPE.TYPE_2) {
    return 2;
  }
  if (iconType === CONFIDANT_ICON_TYPE.TYPE_1) {
    // People of TYPE_1 are divided by id: below `RICH_START` the index is 0, from there on it is
    // 1.
    return Number(id >= CONFIDANT_WOMEN_TYPE.RICH_START);
  }
  return 3;
}

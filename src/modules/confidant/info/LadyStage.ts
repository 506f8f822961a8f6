/*
 * Shows one lady on a stage and chooses between two sets of nodes, an animated one for terrace
 * ladies and a still picture with a vertical name for the others. Subclasses pass a record to the
 * main method, which sets visibility and place, fills the matching set and then plays the entrance
 * if the lady has changed. The view type must be set beforehand, because it decides whether
 * scenery, sign and gift button appear. Happiness is loaded separately, so a change of it needs no
 * new picture.
 */
import { VexaPath } from '@/config/VexaPath';
import { coverWindow } from '@/core/common/coverWindow';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CONFIDANT_SHOW_TYPE } from '@/core/enum/ConfidantEnum';
import { Animator, ease, Label, Node, ref, Sprite, stopTweens, tween } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { playAsyncAni, showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { shiftOf } from '../famousLadies';
import { attributeSign, clipOf, isOfTerrace, largePictureOf } from '../ladyPictures';
import { LivingLady } from './LivingLady';

/**
 * Indexed by whether the lady is of the terrace: 0 for the others, 1 for her.
 */
const SCENES = ['ui/scenes/confidant/pond', 'ui/scenes/confidant/lights'] as const;
/** Horizontal place of a lady. */
const MIDDLE = -45;
/** Horizontal place of the wife at home. */
const AT_HOME = -182;
/** Entrance of another lady from the right. */
const COME = { way: 24, seconds: 0.22 } as const;
/**
 * Board with the vertical name: its upper edge, the height of a character, and the margin below.
 */
const BOARD = { top: 225, letter: 56, rim: 30 } as const;
/**
 * Opacity of the happiness sign while the lady has no happiness level.
 */
const DIM = 200;

/** Base of the panels with a lady: background, picture, name and happiness. */
export abstract class LadyStage extends UIView {
  private _scene = ref(Node, 'bg/bgTotal');
  private _sceneSpr = ref(Sprite, 'bg/bgTotal/bgMask/sceneSpr');
  protected _person = ref(Node, 'bg/person');
  private _tongQueBeautyNode = ref(Node, 'bg/person/tongQueBeautyNode');
  private _beautyAni = ref(Animator, 'bg/person/tongQueBeautyNode/beautyAni');
  private _famousLady = ref(LivingLady, 'bg/person/tongQueBeautyNode/beautyAni');
  private _nameIcon = ref(Sprite, 'bg/person/tongQueBeautyNode/nameIcon');
  private _beautyNode = ref(Node, 'bg/person/beautyNode');
  private _beautyImg = ref(Sprite, 'bg/person/beautyNode/beautyImg');
  private _lady = ref(LivingLady, 'bg/person/beautyNode/beautyImg');
  private _nameLb = ref(Label, 'bg/person/beautyNode/nameLb');
  private _stateIcon = ref(Node, 'bg/person/stateIcon');
  private _stateSign = ref(Sprite, 'bg/person/stateIcon/icon');
  private _itemValLb = ref(Label, 'bg/person/stateIcon/itemValLb');
  private _effectAni = ref(Animator, 'bg/effectAni');
  private _giftBack = ref(Node, 'bg/tongQueBanner/tongQueBackBtn');

  protected _curData: ConfidantData | null = null;
  protected _curViewType = CONFIDANT_SHOW_TYPE.CONFIDANT;
  /** Id of the lady shown last. */
  private _seenId = 0;
  /**
   * Resting place of the animated picture, set with each terrace lady and read by the entrance
   * that follows.
   */
  private _famousX = MIDDLE;

  override onLoad(): void {
    super.onLoad();
    coverWindow(this._scene);
    this._effectAni.node.active = false;
    this._effectAni.node.on('animation-finished', () => {
      this._effectAni.node.active = false;
    });
  }

  protected _showBeauty(record: ConfidantData): void {
    const isFamous = isOfTerrace(record);
    const isAtHome = this._curViewType === CONFIDANT_SHOW_TYPE.WIFE;
    this._tongQueBeautyNode.active = isFamous;
    this._beautyNode.active = !isFamous;
    this._scene.active = !isAtHome;
    this._stateIcon.active = !isAtHome;
    this._giftBack.active = !isAtHome;
    this._person.x = isAtHome ? AT_HOME : 0;
    // At home both the scenery and the sign are hidden, so their images need no loading.
    if (!isAtHome) {
      showAsyncImage(this._sceneSpr, SCENES[Number(isFamous)]);
      showAsyncImage(this._stateSign, attributeSign(record.attrType));
    }
    if (isFamous) {
      this._showFamous(record);
    } else {
      this._showOther(record);
    }
    // Showing the same lady again, for instance after her data changed, refreshes her without
    // repeating the entrance.
    if (record.id !== this._seenId) {
      this._seenId = record.id;
      this._comeIn();
    }
  }

  private _showFamous(record: ConfidantData): void {
    this._beautyAni.node.active = false;
    playAsyncAni(this._beautyAni, clipOf(record));
    const shift = shiftOf(record.id);
    // The node moves by the shift, so the lady's own offset is its opposite and her face stays in
    // place on the stage. With a shift of 30 the node rests at -15, and 30 to the left of that is
    // -45, the usual middle.
    this._famousLady.show(record, { x: -shift.x, y: -shift.y });
    this._famousX = MIDDLE + shift.x;
    this._beautyAni.node.y = shift.y;
    const number = record.id - CommonConfig.TONG_QUE_ID_BASE;
    showAsyncImage(this._nameIcon, `${VexaPath.CONFIDANT_TONGQUE_UI}ui_d_1008_${number}`);
    this._stateIcon.y = BOARD.top - 100;
  }

  private _showOther(record: ConfidantData): void {
    // Spreading splits by code points, so a character stored as a surrogate pair stays whole and
    // counts once for the height below.
    const letters = [...record.name];
    showAsyncImage(this._beautyImg, largePictureOf(record));
    this._lady.show(record);
    this._nameLb.text = letters.join('\n');
    this._nameLb.node.color = record.nameColor;
    // Hangs the sign under the name board, lower by 56 for each character: two characters give 225
    // - 30 - 42 - 112 = 41, three give -15.
    this._stateIcon.y = BOARD.top - BOARD.rim - 42 - BOARD.letter * letters.length;
  }

  private _comeIn(): void {
    // Both pictures are moved, though only one set is visible, so neither keeps a half-finished
    // entrance.
    for (const [{ node }, x] of [
      [this._beautyAni, this._famousX],
      [this._beautyImg, MIDDLE],
    ] as const) {
      // An entrance still running would compete with the new one for the same position and
      // opacity.
      stopTweens(node);
      node.opacity = 0;
      node.x = x + COME.way;
      tween(node).to(COME.seconds, { x, opacity: 255 }, ease.sineOut).start();
    }
  }

  protected _smile(): void {
    this._lady.smile();
    this._famousLady.smile();
  }

  protected _hideLady(): void {
    // Forgetting the id lets the entrance play again even if the same lady comes back.
    this._seenId = 0;
    for (const node of [this._tongQueBeautyNode, this._beautyNode, this._stateIcon]) {
      node.active = false;
    }
  }

  protected _loadHappyLv(record: ConfidantData): void {
    const { happyLv } = record;
    this._itemValLb.text = happyLv > 0 ? getText('confidant.happy', happyLv) : '';
    this._stateIcon.opacity = happyLv > 0 ? 255 : DIM;
    if (record.isUpHappylv) {
      // The flag lives on the record, so clearing it here keeps later refreshes from repeating the
      // effect for the same rise.
      record.isUpHappylv = false;
      playAsyncAni(this._effectAni, `${VexaPath.EFFECT_CONFIDANT}ax`);
    }
  }
}

/*
 * Adds the moving parts to a gift page: an entrance with two animated titles, and flowers that
 * play while the page is in view. `loadData` of the base class has to come first, because the path
 * of the gift's title and the items in the strip both depend on it. An atlas is kept once loaded,
 * so that a stopped title can be set to its last frame.
 */
import { VexaPath } from '@/config/VexaPath';
import { loadFor } from '@/core/manager/loadFor';
import { Animator, Node, ref, Sprite, SpriteAtlas, stopTweens, WrapMode } from '@/engine';
import { playPlistAsyncAni } from '@/utils/asyncPictures';
import { enter } from './enter';
import { PushGiftPage } from './PushGiftPage';

const HEADLINE = `${VexaPath.PUSH_GIFT_ANIM}tx_push_gift_title1`;
const FRAME_RATE = 25;
/**
 * Plays through a single time at 25 frames a second, so a title of 50 frames would take two
 * seconds.
 */
const ONCE = { speed: 1, sample: FRAME_RATE, wrapMode: WrapMode.Normal };

/** A gift for a level of the main city. It has a title of its own, and blossoms sway round it. */
export class PushGiftInfoUI extends PushGiftPage {
  private _flowers = [
    ref(Animator, 'mainNode/effNode/flowerEff1'),
    ref(Animator, 'mainNode/effNode/flowerEff2'),
  ];
  private _titleEff = ref(Animator, 'mainNode/effNode/titleEff');
  private _txtEff = ref(Animator, 'mainNode/effNode/txtEff');
  private _titleLzEff = ref(Animator, 'mainNode/effNode/titleLzEff');
  private _bg = ref(Node, 'mainNode/bg');
  private _superTxtBg = ref(Node, 'mainNode/bg/superTxtBg');
  private _superTxt = ref(Node, 'mainNode/bg/superTxt');
  private _scrollBg = ref(Node, 'mainNode/bg/scrollBg');

  private _titleAtlas: SpriteAtlas | null = null;
  private _txAtlas: SpriteAtlas | null = null;

  override onLoad(): void {
    super.onLoad();
    // The atlas may arrive while the entrance is already playing; `_rest` then leaves the title
    // alone, and the stored atlas serves when the play is ended.
    loadFor(this, HEADLINE, SpriteAtlas, (atlas) => {
      this._titleAtlas = atlas;
      this._rest(this._titleEff, atlas);
    });
  }

  override waitBeside(): void {
    this.loadTitleEff();
  }

  override welcome(): void {
    this.showFlower(true);
  }

  /** Puts the gift's title in its place without a movement. */
  loadTitleEff(): void {
    loadFor(this, this._titlePath, SpriteAtlas, (atlas) => {
      this._txAtlas = atlas;
      this._rest(this._txtEff, atlas);
    });
  }

  showFlower(isPlaying: boolean): void {
    for (const flower of this._flowers) {
      if (isPlaying) {
        flower.play();
      } else {
        flower.stop();
      }
    }
  }

  override showEnterEff(isPlaying: boolean): void {
    // Hiding a page comes through here as well, so this branch must cope with a page whose
    // entrance was never played.
    if (!isPlaying) {
      this._endTitles();
      return;
    }
    playPlistAsyncAni(this._titleEff, HEADLINE, undefined, ONCE);
    const keep = (atlas: SpriteAtlas) => {
      this._txAtlas = atlas;
    };
    playPlistAsyncAni(this._txtEff, this._titlePath, keep, ONCE);
    this._titleLzEff.node.active = true;
    this._titleLzEff.play();
    stopTweens(this.node);
    this._letIn();
  }

  private get _titlePath(): string {
    return `${VexaPath.PUSH_GIFT_ANIM}LvGiftTitle_${this._giftData.lvImageKey}`;
  }

  private _letIn(): void {
    const seen = { opacity: 255 };
    enter(this._bg, { x: 82, opacity: 0 }, 0.1, [0.3, { x: 132, ...seen }]);
    enter(this._discountLb.node, { x: 259, opacity: 0 }, 0.3, [0.1, { x: 209, ...seen }]);
    enter(this._timeLb.node, { opacity: 0 }, 0.3, [0.1, seen]);
    enter(this._superTxtBg, { x: -149, opacity: 0 }, 0.3, [0.1, { x: -99, ...seen }]);
    enter(
      this._superTxt,
      { x: -143, opacity: 0 },
      0.3,
      [0.1, { x: -73, ...seen }],
      [0.02, { x: -93 }],
    );
    enter(
      this._scrollBg,
      { scale: 0.8, opacity: 0 },
      0.3,
      [0.2, { scale: 1.2, ...seen }],
      [0.1, { scale: 1 }],
    );
    enter(this._btnBuy.node, { scaleX: 0.5, opacity: 0 }, 0.3, [0.1, { scaleX: 1, ...seen }]);
    // Each item starts a little after the one before it: index 0 gets 0.5 and 0, index 3 gets 0.56
    // and 0.12.
    this._strip.content?.children.forEach((item, index) => {
      enter(item, { opacity: 0 }, 0.5 + 0.02 * index, [0.04 * index, seen]);
    });
    this.scheduleOnce(() => this.showFlower(true), 0.1);
  }

  private _endTitles(): void {
    // The titles are stopped before `_rest` is called, since it passes over a title that still
    // plays.
    for (const title of [this._titleEff, this._txtEff, this._titleLzEff]) {
      title.stop();
    }
    this._titleLzEff.node.active = false;
    this.showFlower(false);
    this._rest(this._titleEff, this._titleAtlas);
    this._rest(this._txtEff, this._txAtlas);
  }

  /** Leaves a title as it looks at the end of its play. */
  private _rest(title: Animator, atlas: SpriteAtlas | null): void {
    const sprite = title.getComponent(Sprite);
    // An atlas that isn't loaded yet leaves the picture as it is; an atlas without frames clears
    // it.
    if (sprite && atlas && !title.isPlaying) {
      sprite.spriteFrame = atlas.frames.at(-1) ?? null;
    }
  }
}

/*
 * Sets up the screen of one battle from its report and starts the playback. `init` stores the
 * report, `onLoad` hands it to the manager and `start` reads both sides from it, so `init` has to
 * come before `onLoad`. `start` then sets off three things that do not wait for each other: the
 * sound, the ground and the loads for later. Only the ground leads on to `playBattle`, whether its
 * picture loads or fails. `onDestroy` silences the battle and lets the music go on.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { loadFor } from '@/core/manager/loadFor';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import {
  AudioClip,
  Label,
  Node,
  type Point,
  Prefab,
  ref,
  Sprite,
  SpriteAtlas,
  SpriteFrame,
} from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';
import type BattleReport from '@/utils/BattleReport';
import type { BattleSide } from '@/utils/BattleReport';
import { BattleUtil } from '@/utils/BattleUtil';
import { inform } from '@/utils/inform';
import type { ArmyData } from './ArmyData';
import { ArmyTipsView } from './ArmyTipsView';
import { BattleManager } from './BattleManager';
import { BattleSounds } from './BattleSounds';
import { bestGenerals } from './bestGenerals';
import { MilitaryBookView } from './MilitaryBookView';
import { heroOf, outcomeOf, resultPictures } from './outcome';
import { StrengthBar } from './StrengthBar';

/** Common blows and shots, critical hits, counter-attacks and full morale. */
const COMMON_EFFECTS = ['CLASH', 'ARROWS_2', 'ARROWS_3', 'TX023', 'TX024', 'TX026'];

/** Data for the tip over an army. */
export interface BattleTip {
  data: ArmyData;
  /** Position of the touch on the screen. */
  pos: Point;
}

/** The screen of a battle between two sides: who fights, where, and with what books; the battle plays in it. */
export class BattleView extends View {
  private _manager = ref(BattleManager, 'battle');
  private _bg = ref(Sprite, 'bg');
  private _leftName = ref(Label, 'title/left_name');
  private _rightName = ref(Label, 'title/right_name');
  private _leftHead = ref(Sprite, 'title/left_head/portrait/icon');
  private _rightHead = ref(Sprite, 'title/right_head/portrait/icon');
  private _leftBook = ref(MilitaryBookView, 'title/left_book');
  private _rightBook = ref(MilitaryBookView, 'title/right_book');
  private _leftStrength = ref(StrengthBar, 'title/left_strength');
  private _rightStrength = ref(StrengthBar, 'title/right_strength');
  private _atkHuyou = ref(Node, 'title/atk_huyou');
  private _defHuyou = ref(Node, 'title/def_huyou');
  private _armyTips = ref(ArmyTipsView, 'army_tips_ui');

  private _report: BattleReport | null = null;
  /** The sound of the battle; 0 while there is none. */
  private _sfxId = 0;

  override init(report: BattleReport): void {
    this._report = report;
  }

  override onLoad(): void {
    super.onLoad();
    if (this._report) {
      this._manager.report = this._report;
    }
    this._leftStrength.troops = this._manager.leftTroops;
    this._rightStrength.troops = this._manager.rightTroops;
    // On the way down, since buttons keep their touches to themselves.
    this.node.on('touch-start', this._closeBooks, this, true);
    // The ground is scaled for the size of this node, so a new size needs a new scale.
    this.node.on('resized', this._coverWindow, this);
  }

  override start(): void {
    super.start();
    const report = this._report;
    // Without a report no loading ring is shown and no battle is played.
    if (!report) {
      return;
    }
    this._armyTips.node.active = false;
    this._showSide(report.atker, this._leftName, this._leftBook, this._atkHuyou);
    this._showSide(report.defenser, this._rightName, this._rightBook, this._defHuyou);
    this._showHead(report.atker, this._leftHead);
    this._showHead(report.defenser, this._rightHead);
    this.on(EventEnum.BATTLE_TIPS_SHOW, this._onTipsShow);
    this.on(EventEnum.BATTLE_TIPS_HIDE, this._onTipsHide);
    NewGuideMgr.instance.hideGuide();
    this._startSound();
    this._loadBackground(BattleUtil.getSingleBattleBgPath(report));
    this._fetchAhead(report);
  }

  override onDestroy(): void {
    super.onDestroy();
    // If the sound is still being fetched, the id here is still 0, and `_startSound` itself stops
    // the sound once it arrives.
    AudioMgr.instance.stopSfxById(this._sfxId);
    AudioMgr.instance.resumeBgm();
  }

  private _showSide(side: BattleSide, name: Label, book: MilitaryBookView, huyou: Node): void {
    name.text = `${side.name}(Lv.${side.level})`;
    book.show(side);
    huyou.active = side.decHurt > 0;
    huyou.on('touch-end', () => {
      // The text gets a hundredth of the stored value: a `decHurt` of 1500 arrives as 15.
      inform('huyou.text1', side.decHurt / 100);
    });
  }

  private _showHead(side: BattleSide, head: Sprite): void {
    // Only the first of the best generals is shown. A side that has none keeps the picture the
    // head already has.
    const [best] = bestGenerals(side);
    if (best) {
      showAsyncImage(head, picturePath(best.icon));
    }
  }

  /**
   * The touch that leads here has already closed both books through `_closeBooks`, and each book
   * has noted whether it was open. `toggle` goes by that note: an open book was just hidden with
   * `_wasOpen` true, so it stays hidden, while a closed one opens. Going by the present state
   * instead would open the book again on each tap.
   */
  touchLeftBookButton(): void {
    this._leftBook.toggle();
  }

  touchRightBookButton(): void {
    this._rightBook.toggle();
  }

  private _closeBooks(): void {
    this._leftBook.close();
    this._rightBook.close();
  }

  /** The sound of the battle takes the place of the music. */
  private async _startSound(): Promise<void> {
    const id = await AudioMgr.instance.playSfx('zhandou', 0, true);
    // The view may have been destroyed during the wait. `onDestroy` has then run without this id,
    // so the sound must be stopped here and the music left alone.
    if (this.isValid) {
      this._sfxId = id;
      AudioMgr.instance.pauseBgm();
    } else {
      AudioMgr.instance.stopSfxById(id);
    }
  }

  /** The battle begins when its ground is there, or when it is clear that it will not come. */
  private _loadBackground(path: string): void {
    const begin = () => {
      UIManager.instance.hideLoadingRing();
      this._manager.playBattle();
    };
    const fail = (error: Error) => {
      console.log('battle background', path, error.message);
      begin();
    };
    // The ring comes up before the load is asked for, so that `begin` hides it afterwards even if
    // the callback runs at once.
    UIManager.instance.showLoadingRing();
    loadFor(
      this,
      path,
      SpriteFrame,
      (background) => {
        this._bg.spriteFrame = background;
        // Has to follow the assignment above, because `_coverWindow` does nothing while the sprite
        // has no picture.
        this._coverWindow();
        begin();
      },
      fail,
    );
  }

  /**
   * Holds what this battle shows and what nearly every one does, and the result: that comes also when the link is gone
   * by then.
   */
  private _fetchAhead(report: BattleReport): void {
    for (const [path, type] of Account.get().role.battle.singleResMap) {
      loadFor(this, path, type, () => {});
    }
    // The outcome is worked out from the report alone, so the pictures of the result can be
    // fetched before the battle has played.
    const outcome = outcomeOf(report);
    // An outcome without a hero picture adds an empty array, which `flat` removes, so no undefined
    // path reaches the loader.
    const pictures = [...resultPictures(outcome), heroOf(outcome)?.path ?? []].flat();
    for (const name of COMMON_EFFECTS) {
      loadFor(this, VexaPath.BATTLE_EFFECT + name, SpriteAtlas, () => {});
    }
    for (const path of pictures) {
      loadFor(this, path, SpriteFrame, () => {});
    }
    // With the effects at volume 0 their files are not fetched ahead.
    if (AudioMgr.instance.sfxVolume > 0) {
      for (const file of BattleSounds.files) {
        loadFor(this, VexaPath.SOUND + file, AudioClip, () => {});
      }
    }
    loadFor(this, ViewModule.BATTLE_RESULT_VIEW, Prefab, () => {});
  }

  private _coverWindow(): void {
    const { node } = this._bg;
    if (this._bg.spriteFrame) {
      // The larger ratio wins, so that neither direction leaves a gap: a ground of 1280×800 in a
      // view of 1600×900 gives 1.25 and 1.125, is scaled by 1.25 and overlaps in height. The 1
      // keeps a large ground from being shrunk.
      node.scale = Math.max(1, this.node.width / node.width, this.node.height / node.height);
    }
  }

  private _onTipsShow({ data, pos }: BattleTip): void {
    // An army with no soldiers left gets no tip, and asking for one also hides the tip of another
    // army that is still showing.
    this._armyTips.node.active = data.curSoldierNum > 0;
    if (data.curSoldierNum > 0) {
      this._armyTips.init(data);
      this._armyTips.updatePosition(this.node.toLocal(pos));
    }
  }

  private _onTipsHide(): void {
    this._armyTips.node.active = false;
  }
}

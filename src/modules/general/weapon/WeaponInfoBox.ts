/*
 * Draws one weapon with its rank, stars, picture, attributes and skills, and plays the effects for
 * a step just gained. Data may arrive before or after the view has loaded: setData stores the
 * weapon, and the drawing happens as soon as both the weapon and the loaded nodes are there. The
 * type decides whether the next step is shown and whether a tap on a skill opens its view. A
 * celebration expects the weapon to have been drawn in its new state already.
 */
import { VexaPath } from '@/config/VexaPath';
import { shine } from '@/core/common/shine';
import { triumph } from '@/core/common/triumph';
import { UIView } from '@/core/common/UIView';
import { EWINFO_TYPE_ENUM } from '@/core/enum/ExclusiveWeaponEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  Animator,
  cloneNode,
  ease,
  Label,
  Node,
  RichText,
  ref,
  Sprite,
  setGrey,
  stopTweens,
  tween,
} from '@/engine';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { playPlistAsyncAni, showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { WeaponAttrPanel } from './WeaponAttrPanel';
import { WeaponHalo } from './WeaponHalo';

/** The name pictures begin so. */
const WEAPON_NAME = 'd1131_';
const SCALE = 1.6;
/** Place of the attributes beside those of the next step, and alone in the width of the board. */
const BESIDE_NEXT = { x: -90, width: 172 };
const ALONE = { x: 0, width: 354 };
/** A weapon that has not been made yet is only a shadow. */
const UNMADE = 0x6b5a58;

/** Shows one exclusive weapon: how it looks, what it gives now and after the next step, and its skills. */
export class WeaponInfoBox extends UIView {
  private _current = ref(WeaponAttrPanel, 'rightPanel/currentAttrs');
  private _next = ref(WeaponAttrPanel, 'rightPanel/nextAttrs');
  private _desc = ref(Label, 'rightPanel/desc');
  private _skill1 = ref(Node, 'rightPanel/skillPanel/skillNode1');
  private _skill2 = ref(Node, 'rightPanel/skillPanel/skillNode2');
  private _name = ref(Sprite, 'infoPanel/name');
  private _rank = ref(Node, 'infoPanel/rank');
  private _rankText = ref(RichText, 'infoPanel/rank/label');
  private _stars = ref(Node, 'infoPanel/layOut');
  private _starModule = ref(Node, 'infoPanel/layOut/starModule');
  private _halo = ref(WeaponHalo, 'infoPanel/halo');
  private _beam = ref(Node, 'infoPanel/beam');
  private _movie = ref(Animator, 'infoPanel/hover/movie');

  private _ewData: ExclusiveWeaponData | null = null;
  private _type = EWINFO_TYPE_ENUM.TYPE_SINGLE_SHOW;
  private readonly _starList: Node[] = [];
  /**
   * Guards _refresh against running before onLoad has taken the star template out of the layout.
   */
  private _isReady = false;

  override onLoad(): void {
    super.onLoad();
    // The star is only a template for _showStars. Taken out of the tree, it no longer goes down
    // with this view, so onDestroy has to destroy it.
    this._starModule.removeFromParent();
    this._isReady = true;
    // Draws a weapon that was set before loading; without one this does nothing.
    this._refresh();
  }

  override onDestroy(): void {
    super.onDestroy();
    this._starModule.destroy();
  }

  set Type(type: EWINFO_TYPE_ENUM) {
    // Does not redraw, so the type has to be set before setData to take effect at once.
    this._type = type;
  }

  setData(weapon: ExclusiveWeaponData): void {
    this._ewData = weapon;
    this._refresh();
  }

  onSkill(_event: unknown, track: string): void {
    if (this._type === EWINFO_TYPE_ENUM.TYPE_GENERAL && this._ewData) {
      UIManager.instance.open(ViewModule.GENERAL_WEAPON_SKILL_DESC, this._ewData, Number(track));
    }
  }

  /** The weapon has gained a level or, in a pillar of light, a rank. */
  celebrate(isRank: boolean): void {
    const { node } = this._movie;
    if (isRank) {
      triumph(node, getText('joy.weapon'));
    } else {
      shine(node);
    }
    stopTweens(node);
    // Starts larger and shrinks back to the normal 1.6: a rank begins at about 1.95, a level at
    // about 1.73.
    node.scale = SCALE * (isRank ? 1.22 : 1.08);
    tween(node)
      .to(isRank ? 0.5 : 0.22, { scale: SCALE }, ease.sineOut)
      .start();
    if (isRank) {
      this._beam.opacity = 255;
      tween(this._beam).delay(0.3).to(0.9, { opacity: 0 }).start();
    } else {
      // The level is already the new one, so level 3 pops the star at index 2, the last one lit.
      // Level 0 would look up index -1, find nothing and be passed over by _popStar.
      this._popStar(this._starList[(this._ewData?.currentLevel ?? 0) - 1]);
    }
  }

  private _popStar(star: Node | undefined): void {
    if (star) {
      // A pop still under way is stopped first, or two tweens would pull at the same scale.
      stopTweens(star);
      star.scale = 2.2;
      tween(star).to(0.3, { scale: 1 }, ease.sineOut).start();
    }
  }

  private _refresh(): void {
    const weapon = this._ewData;
    if (!weapon || !this._isReady) {
      return;
    }
    this._showRank(weapon);
    this._showStars(weapon);
    this._showWeapon(weapon);
    this._showAttributes(weapon);
    this._showSkill(weapon, 1);
    this._showSkill(weapon, 2);
    this._desc.text = weapon.desc;
  }

  private _showRank({ currentRank }: ExclusiveWeaponData): void {
    this._rank.active = currentRank > 0;
    if (currentRank > 0) {
      const text = getText(`exWeapon.label.rank${currentRank}`);
      this._rankText.text = StringUtil.wrapOutline(text);
    }
  }

  private _showStars({ currentRank, currentLevel }: ExclusiveWeaponData): void {
    this._stars.active = currentRank > 0;
    const most = StaticData.instance.exclusiveWeaponStruct.getMaxLevel(currentRank) ?? 0;
    // Stars are cloned only when there are too few and then kept for later weapons. With 3 at hand
    // and a highest level of 5, two are added.
    while (this._starList.length < most) {
      const star = cloneNode(this._starModule);
      this._stars.addChild(star);
      this._starList.push(star);
    }
    this._starList.forEach((star, index) => {
      // Level 3 lights the indices 0, 1 and 2; level 0 lights none.
      const isLit = currentLevel > index;
      star.find('on')!.active = isLit;
      star.find('off')!.active = !isLit;
    });
  }

  private _showWeapon(weapon: ExclusiveWeaponData): void {
    const { EXCLUSIVE_WEAPON_NAME } = VexaPath;
    showAsyncImage(this._name, EXCLUSIVE_WEAPON_NAME + WEAPON_NAME + weapon.ident);
    playPlistAsyncAni(this._movie, picturePath(weapon.getMovie()));
    // This is the scale to which celebrate brings the picture back.
    this._movie.node.scale = SCALE;
    this._movie.node.color = weapon.currentRank > 0 ? 0xffffff : UNMADE;
    this._halo.rank = weapon.currentRank;
  }

  private _showAttributes(weapon: ExclusiveWeaponData): void {
    const { exclusiveWeaponStruct: steps } = StaticData.instance;
    const { currentRank: rank, currentLevel: level } = weapon;
    // A weapon of rank 0 is shown with the values of rank 1, so the player sees what making it
    // would give.
    this._current.show(weapon, Math.max(rank, 1), level);
    const isOffered = this._type === EWINFO_TYPE_ENUM.TYPE_GENERAL && !steps.isFull(rank, level);
    this._next.node.active = isOffered;
    // The current panel makes room only when the next one stands beside it; otherwise it is
    // centred and takes the full width.
    const { x, width } = isOffered ? BESIDE_NEXT : ALONE;
    this._current.node.x = x;
    this._current.width = width;
    if (isOffered) {
      // An unmade weapon goes to rank 1, level 0. Rank 2, level 3 goes to 2/4 while levels are
      // left, and to 3/0 once they are full.
      const isNewRank = rank <= 0 || steps.isLevelFull(rank, level);
      this._next.show(weapon, isNewRank ? rank + 1 : rank, isNewRank ? 0 : level + 1);
    }
  }

  /** A skill that is still to be won is grey. */
  private _showSkill(weapon: ExclusiveWeaponData, track: 1 | 2): void {
    const place = this[`_skill${track}`];
    const current = weapon.getCurrentSkillData(track);
    // Before any step is reached, the first one of the track is shown as a preview. A track
    // without steps gives undefined, which hides its place.
    const skill = current ?? weapon[`skillArr${track}`][0];
    place.active = skill !== undefined;
    const icon = place.find('skillBtn/icon')?.getComponent(Sprite);
    const name = place.find('lb')?.getComponent(Label);
    if (skill && icon && name) {
      showAsyncImage(icon, picturePath(skill.skillIcon));
      setGrey(icon.node, !current, false);
      name.text = StaticData.instance.skill.getSkillNameById(skill.skillId);
    }
  }
}

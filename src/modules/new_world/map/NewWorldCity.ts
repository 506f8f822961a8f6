import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { VexaPath } from '@/config/VexaPath';
import type { ScaleDrag } from '@/core/common/ScaleDrag';
import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { RaidBattle } from '@/core/enum/CrossBattleEnum';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { NEW_WORLD_CITY_TYPE } from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  Animator,
  type Box,
  clock,
  ease,
  Node,
  PageText,
  ProgressBar,
  ref,
  Sprite,
  type SpriteFrame,
  stopTweens,
  tween,
} from '@/engine';
import { PressShrink } from '@/engine/PressShrink';
import type { NationalWarSpyCityInfo } from '@/network/protocol/ProtocolNewWorld';
import type { NewWorldCityData } from '@/static_data/NewWorldCityData';
import type { RedLandCityRow } from '@/static_data/RedLandMapJson';
import { StaticData } from '@/static_data/StaticData';
import { playPlistAsyncAni, showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { coverOf } from './coverOf';

const { LAND_RES, SHAN_YUE, WU_KUI } = NEW_WORLD_CITY_TYPE;
const { SHU, WU, WEI } = COUNTRY_TYPE;

/** Foot of the flag from the upper left corner of a city's picture. */
const FLAG_PLACES: Readonly<Partial<Record<string, readonly [x: number, y: number]>>> = {
  ducheng: [-1, -49],
  erji: [-1, -40],
  guan2: [1, -16],
  yiji: [-1, -26],
};
/** Owners in the order of their flags; any other owner has the last flag. */
const HOLDERS: readonly number[] = [SHU, WU, WEI];
/** Distance of the name below the walls, and of the signs above the roofs. */
const [BELOW, ABOVE] = [14, 6];
/** Distance of the wall's state from the middle, which leaves room for the flag. */
const BESIDE = 45;
const PRESSED = 0.93;
/** Seconds of the news about a conquest, seconds of its fading, and its rise. */
const [NEWS, FADE, RISE] = [3, 0.7, 90];
/** Largest angle of a swaying flag in degrees, and the milliseconds of a swing. */
const [SWAY, SWAY_TIME] = [2.5, 2400];

/** City on the map of the new world, with its owner and the signs of what happens there. */
export class NewWorldCity extends UIItem {
  _flagFrames: readonly string[] = [];

  /** Control of the map, which tells a tap from a drag. */
  scaleDrag: ScaleDrag | null = null;

  private _cityIcon = ref(Sprite, '');
  private _titleLabel = ref(PageText, 'title');
  private _flag = ref(Sprite, 'flag');
  private _news = ref(PageText, 'news');
  private _barLayout = ref(Node, 'barLayout');
  private _wallStrenNode = ref(Node, 'barLayout/wallStrength');
  private _wallBar = ref(ProgressBar, 'barLayout/wallStrength/progressBar');
  private _wallValue = ref(PageText, 'barLayout/wallStrength/value');
  private _spyNode = ref(Node, 'barLayout/spy');
  private _spyBar = ref(ProgressBar, 'barLayout/spy/progressBar');
  private _massNode = ref(Node, 'barLayout/mass');
  private _arrowAni = ref(Animator, 'barLayout/arrowEff');
  private _attackEffNode = ref(Node, 'attackEffNode');
  private _attackAni = ref(Animator, 'attackEffNode/attackAni');
  private _fireAni = ref(Animator, 'attackEffNode/fireAni');
  private _circleAni = ref(Animator, 'circleEff');
  private _spyEffNode = ref(Node, 'spyEffNode');
  private _spyAni = ref(Animator, 'spyEffNode/spyAni');

  private _cityId = 0;
  private _cityData: NewWorldCityData | null = null;
  /** Name of the shown flag, for comparison, since the model changes its records in place. */
  private _shownFlag = '';
  private _spyEnd = 0;
  private readonly _press = new PressShrink(this);

  override onLoad(): void {
    super.onLoad();
    const { node } = this;
    node.on('touch-start', () => this._press.to(PRESSED));
    node.on('touch-cancel', () => this._press.to(1));
    node.on('touch-end', this._onTouchEnd, this);
  }

  /** Record of the server or, before it has come, row of the map's table. */
  get cityInfo(): Pick<RedLandCityRow, 'name' | 'cityType'> {
    const row = StaticData.instance.redLandMap.getMapObjectById(this._cityId);
    const { newWorld } = Account.get().role;
    return newWorld.getCityInfo(this._cityId) ?? row ?? { name: '', cityType: 0 };
  }

  initData(cityId: number, picture: SpriteFrame | null, pictureName: string): void {
    this._cityId = cityId;
    this._titleLabel.text = this.cityInfo.name;
    this._cityIcon.spriteFrame = picture;
    this._arrange(pictureName);
  }

  updateCityData(record: NewWorldCityData): void {
    const former = this._shownFlag;
    this._cityData = record;
    this._shownFlag = this._flagFrames[this._flagIndex];
    this._flag.node.active = this._isWarCity;
    if (former && former !== this._shownFlag) {
      this._changeFlag();
    } else if (!former) {
      showAsyncImage(this._flag, this._shownFlag);
    }
    this._showWall(record.curDefend, record.maxDefend);
  }

  /** Boxes of the name and the flag on the map, which nothing should cover. */
  get landmarks(): Box[] {
    const { x, y } = this.node;
    return [this._titleLabel, this._flag].map(({ node: { box } }) => ({
      ...box,
      x: box.x + x,
      y: box.y + y,
    }));
  }

  /**
   * Places the wall's state below the name, or over the roofs if it covers fewer landmarks there.
   * Its box then becomes a landmark too.
   */
  placeWall(landmarks: Box[]): void {
    const { node, _wallStrenNode: wall, _barLayout: signs } = this;
    const { width, height } = wall;
    const { scale } = signs;
    const below = (this._titleLabel.node.box.y - signs.y) / scale - height / 3;
    const boxAt = (x: number, y: number): Box => ({
      x: node.x + (x - width / 2) * scale,
      y: node.y + signs.y + (y - height / 2) * scale,
      width: width * scale,
      height: height * scale,
    });
    const [under, over] = [boxAt(0, below), boxAt(BESIDE, height / 2)];
    const isBelow = coverOf(under, landmarks) <= coverOf(over, landmarks);
    landmarks.push(isBelow ? under : over);
    // Below the name it needs no room among the signs over the roofs.
    wall.height = isBelow ? 0 : height;
    for (const part of wall.children) {
      part.setPosition(isBelow ? 0 : BESIDE, isBelow ? below : 0);
    }
  }

  /** Moves the name and the signs onto a layer above the map. */
  moveNameToParent(sheet: Node): void {
    const { zIndex } = this.node;
    move(this._titleLabel.node, sheet, zIndex + 1);
    move(this._barLayout, sheet, zIndex + SIGNS);
    move(this._news.node, sheet, zIndex + 3 * SIGNS);
    this._raiseMarks();
  }

  /** Draws the arrow and the pennon over the signs of all other cities, such as the wall above. */
  private _raiseMarks(): void {
    const isRaised = this._arrowAni.node.active || this._massNode.active;
    this._barLayout.zIndex = this.node.zIndex + (isRaised ? 2 : 1) * SIGNS;
  }

  /** The flag sways in the wind. */
  sway(): void {
    const { node } = this._flag;
    node.angle = SWAY * Math.sin((clock.now / SWAY_TIME) * 2 * Math.PI + this.node.x);
  }

  // State

  showAttack(isAttacked: boolean): void {
    if (isAttacked !== this._attackEffNode.active) {
      this._attackEffNode.active = isAttacked;
      this._switch(this._attackAni, 'zd_loop', isAttacked);
      this._switch(this._fireAni, 'hsbwp', isAttacked);
    }
  }

  showArrow(isShown: boolean): void {
    this._switch(this._arrowAni, 'newWorldArrow', isShown);
    this._raiseMarks();
  }

  showMass(isShown: boolean): void {
    this._massNode.active = isShown;
    this._raiseMarks();
  }

  showCircle(isShown: boolean): void {
    this._switch(this._circleAni, 'newWorldCityCircle', isShown);
  }

  showSpy(isShown: boolean): void {
    this._spyEffNode.active = isShown;
    this._switch(this._spyAni, 'spy', isShown);
  }

  /** Shows how long the player's spy stays there. */
  updateSpy({ end_time }: NationalWarSpyCityInfo): void {
    this._spyEnd = end_time;
    this.schedule(this._watchSpy, 1);
  }

  /** Hides it, since the spy has been caught. */
  endSpy(): void {
    this._spyEnd = 0;
  }

  private readonly _watchSpy = (): void => {
    const left = this._spyEnd - KeepAlive.instance.serverUTCTime;
    this._spyNode.active = left >= 0;
    this._spyBar.progress = left / CommonConfig.NEW_WORLD_SPY_SINGLE_TIME;
    if (left < 0) {
      this.unschedule(this._watchSpy);
    }
  };

  private _switch(animator: Animator, clip: string, isOn: boolean): void {
    if (isOn && !animator.isPlaying) {
      playPlistAsyncAni(animator, VexaPath.EFFECT_NEW_WORLD + clip);
    }
    animator.node.active = isOn;
  }

  // Appearance

  private _arrange(pictureName: string): void {
    const { width, height, anchorY } = this.node;
    const [left, top] = [-width / 2, height * (1 - anchorY)];
    const place = FLAG_PLACES[pictureName];
    if (place) {
      this._flag.node.setPosition(left + place[0], top + place[1]);
    }
    const isTower = this.cityInfo.cityType === WU_KUI;
    this._titleLabel.node.setPosition(isTower ? WU_KUI_NAME : 0, top - height - BELOW);
    this._barLayout.y = top + ABOVE;
  }

  private get _isWarCity(): boolean {
    const { cityType } = this.cityInfo;
    return cityType > LAND_RES && cityType < WU_KUI;
  }

  private get _flagIndex(): number {
    const index = HOLDERS.indexOf(this._cityData?.countryId ?? 0);
    return index < 0 ? HOLDERS.length : index;
  }

  /** Lowers the old flag and raises the new one. */
  private _changeFlag(): void {
    const { node } = this._flag;
    stopTweens(node);
    node.scaleY = node.scaleX;
    tween(node)
      .to(0.2, { scaleY: 0 }, ease.sineIn)
      .call(() => showAsyncImage(this._flag, this._shownFlag))
      .to(0.3, { scaleY: node.scaleX }, ease.backOut)
      .start();
    shine(this.node, '');
  }

  /** Shows the conquering country's name, rising over the city. */
  tellFall(countryId: number): void {
    const { node } = this._news;
    const country = StaticData.instance.types.getCountryTypeById(countryId);
    this._news.text = getText('newWorld.city.taken', country?.name ?? '', this.cityInfo.name);
    stopTweens(node);
    node.active = true;
    node.opacity = 255;
    node.y = this._barLayout.y;
    tween(node)
      .parallel(
        tween(node).to(NEWS, { y: node.y + RISE }, ease.sineOut),
        tween(node)
          .delay(NEWS - FADE)
          .to(FADE, { opacity: 0 }),
      )
      .call(() => {
        node.active = false;
      })
      .start();
  }

  private _showWall(current: number, maximum: number): void {
    const hasWall = StaticData.instance.types.isNewWorldCity(this.cityInfo.cityType);
    this._wallStrenNode.active = current < maximum && hasWall;
    if (this._wallStrenNode.active) {
      const numbers = [current, maximum].map((value) => inShort(value, 1));
      this._wallBar.progress = current / maximum;
      this._wallValue.text = getText('eightMatrix.text13') + numbers.join('/');
    }
  }

  // A tap

  private _onTouchEnd(): void {
    this._press.to(1);
    if (!this.scaleDrag || this.scaleDrag.state === InteractionStateEnum.NORMAL) {
      this._onClickCity();
    }
  }

  private _onClickCity(): void {
    const { cityType } = this.cityInfo;
    const screens = UIManager.instance;
    if (cityType === LAND_RES) {
      screens.show(ViewModule.NEW_WORLD_RESOURCE_VIEW, ViewShowType.REPLACE_ALL);
    } else if (cityType === SHAN_YUE) {
      if (CrossBattle.instance.canEnterBattle(RaidBattle.SHAN_YUE)) {
        screens.open(ViewModule.CROSSBATTLE_CREATE_TEAM_VIEW);
      }
    } else if (cityType === WU_KUI) {
      Account.get().role.knightTower.enterKnightTower();
    } else if (this._isWarCity) {
      screens.open(ViewModule.NEW_WORLD_CITY_INFO_VIEW, this._cityId);
    } else {
      informOf('敬请期待');
    }
  }
}

/** Additional offset for the name of the knights' tower. */
const WU_KUI_NAME = 50;

/** Drawing order of the signs, above all names. */
const SIGNS = 10_000;

function move(node: Node, sheet: Node, zIndex: number): void {
  const place = sheet.toLocal(node.toWorld());
  sheet.addChild(node, zIndex);
  node.position = place;
}

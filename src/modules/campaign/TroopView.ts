import { UIItem } from '@/core/common/UIItem';
import { CampaignNpcStateEnum, NpcTypeEnum, TroopItemEnum } from '@/core/enum/CampaignEnum';
import {
  addCopy,
  type Box,
  ease,
  Label,
  Layout,
  Node,
  prefabRef,
  ref,
  Sprite,
  stopTweens,
  tween,
} from '@/engine';
import type { MapObjectRow, MapTroopRow } from '@/static_data/InstanceMap';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';
import { TroopHost } from './TroopHost';

const { PASS, PLAYING } = CampaignNpcStateEnum;

interface Look {
  /** Where the troop can be tapped: its width, and the height above and below its feet. */
  size: readonly [width: number, above: number, below: number];
  flag: { x: number; y: number; scale: number } | null;
  pin: readonly [size: number, y: number] | null;
  plate: number | null;
}

/** Places of the parts, from the troop's feet. */
const LOOKS = {
  entrance: { size: [150, 116, 54], flag: null, pin: null, plate: -46 },
  taken: { size: [150, 102, 48], flag: { x: 8, y: -18, scale: 0.6 }, pin: null, plate: -46 },
  camp: { size: [150, 143, 67], flag: { x: 48, y: -24, scale: 0.62 }, pin: [70, 88], plate: -46 },
  open: { size: [190, 156, 74], flag: { x: 62, y: 14, scale: 0.8 }, pin: [78, 96], plate: -58 },
  // The guide's light also falls on what is written below him.
  next: { size: [240, 218, 119], flag: { x: 62, y: 14, scale: 1 }, pin: [116, 142], plate: null },
} satisfies Record<string, Look>;

/** The colours of a camp and a portrait behind a padlock. */
const LOCKED = { camp: 0xc4beb2, face: 0xb4aca2 } as const;
const PLAIN = 0xffffff;
/** The contour of the letter on each flag. */
const CONTOURS = { theirs: 0x2d0806, ours: 0x0a2014 } as const;

/** Seconds: the soldiers of a beaten enemy fall, our flag rises, the seal is stamped. */
const FALL = 0.55;
const RISE = 0.3;
const STAMP = 0.18;

/**
 * Enemy on a chapter's map: a camp, soldiers once he can be fought, and the player's camp after a
 * victory.
 */
export class TroopView extends UIItem {
  _hostPrefab = prefabRef();
  /** The enemy's flag, and the player's. */
  _flagIcons: readonly string[] = [];
  /** Letter on the player's flag. */
  _ourLetter = '';

  troopType = TroopItemEnum.NORMAL;
  state = CampaignNpcStateEnum.HIDE;
  template: MapObjectRow | null = null;
  /** The troop that he fields. */
  troopInfo: MapTroopRow | null = null;
  /** Whether the player has lost his last fight against him. */
  isLost = false;

  private _icon = ref(Sprite, 'icon');
  private _flag = ref(Node, 'flag');
  private _cloth = ref(Sprite, 'flag/cloth');
  private _letter = ref(Label, 'flag/letter');
  private _pin = ref(Node, 'pin');
  private _face = ref(Sprite, 'pin/face/icon');
  private _padlock = ref(Node, 'pin/padlock');
  private _plate = ref(Node, 'plate');
  /** Seal of an enemy that only teams can fight. */
  private _team = ref(Node, 'plate/team');
  private _name = ref(Label, 'plate/name');
  private _seal = ref(Node, 'plate/seal');
  private _failIcon = ref(Node, 'fail');
  private _host: TroopHost | null = null;

  /**
   * Shows what the members say.
   * @param picture of his camp; without one he has come out of it, and stands on the road with his soldiers
   * @param isNext whether he wears the light, a large portrait and, in place of his plate, the great plaque
   */
  show(picture: string | null, isNext: boolean): void {
    const { template, state } = this;
    if (!template) {
      return;
    }
    const look: Look = LOOKS[this._lookFor(isNext)];
    const isLocked = state !== PASS && state !== PLAYING;
    const [width, above, below] = look.size;
    this.node.setSize(width, above + below);
    this.node.setAnchor(0.5, below / (above + below));
    this._showHost(picture === null);
    this._icon.node.active = picture !== null;
    this._icon.node.color = isLocked ? LOCKED.camp : PLAIN;
    showAsyncImage(this._icon, picture ?? '');
    this._showFlag(template.name, look.flag);
    // The flag stands behind soldiers on the road, but in front of a camp.
    this._flag.zIndex = picture === null ? -1 : 1;
    this._pin.active = look.pin !== null;
    if (look.pin) {
      const [size, y] = look.pin;
      this._pin.scale = size / 100;
      this._pin.y = y;
      this._face.node.color = isLocked ? LOCKED.face : PLAIN;
      showAsyncImage(this._face, picturePath(template.headIcon));
    }
    this._padlock.active = isLocked;
    this._plate.active = look.plate !== null;
    this._plate.y = look.plate ?? 0;
    this._team.active = template.Legion !== undefined;
    this._name.text = template.name;
    // A hidden entrance has no seal of victory.
    this._seal.active = state === PASS && Number(template.type) !== NpcTypeEnum.HIDE;
    this._failIcon.active = state === PLAYING && this.isLost;
  }

  /** Where on the map the plate with his name stands; the next enemy has none. */
  get plateBox(): Box | null {
    const { node, _plate: plate } = this;
    plate.getComponent(Layout)?.settle();
    const { box } = plate;
    return plate.active ? { ...box, x: node.x + box.x, y: node.y + box.y } : null;
  }

  /** Shows how the camp is taken: the soldiers fall, our flag rises, and the seal is stamped on the name. */
  fall(): void {
    const { _flag: flag, _seal: seal, troopInfo } = this;
    if (this._host && troopInfo) {
      this._host.node.active = true;
      this._host.show(troopInfo.Army[0].soldierId);
      this._host.fall();
    }
    stopTweens(flag);
    stopTweens(seal);
    const { scale } = flag;
    flag.scaleY = 0;
    tween(flag).delay(FALL).to(RISE, { scaleY: scale }, ease.backOut).start();
    seal.scale = 1.6;
    seal.opacity = 0;
    tween(seal)
      .delay(FALL + RISE)
      .to(STAMP, { scale: 1, opacity: 255 }, ease.sineIn)
      .start();
  }

  private _lookFor(isNext: boolean): keyof typeof LOOKS {
    if (Number(this.template?.type) === NpcTypeEnum.HIDE) {
      return 'entrance';
    }
    if (this.state === PLAYING) {
      return isNext ? 'next' : 'open';
    }
    return this.state === PASS ? 'taken' : 'camp';
  }

  private _showHost(isOut: boolean): void {
    if (isOut && this.troopInfo) {
      this._host ??= addCopy(this.node, this._hostPrefab, TroopHost);
      this._host.show(this.troopInfo.Army[0].soldierId);
    }
    if (this._host) {
      this._host.node.active = isOut;
    }
  }

  private _showFlag(name: string, place: Look['flag']): void {
    const { _flag: flag, _letter: letter } = this;
    flag.active = place !== null;
    if (!place) {
      return;
    }
    const isOurs = this.state === PASS;
    flag.setPosition(place.x, place.y);
    flag.scale = place.scale;
    letter.text = isOurs ? this._ourLetter : (Array.from(name)[0] ?? '');
    letter.outlineColor = isOurs ? CONTOURS.ours : CONTOURS.theirs;
    showAsyncImage(this._cloth, this._flagIcons[isOurs ? 1 : 0] ?? '');
  }
}

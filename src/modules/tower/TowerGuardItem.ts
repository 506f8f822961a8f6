import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { loadFor } from '@/core/manager/loadFor';
import { Button, ease, Node, type Point, ref, Sprite, SpriteFrame, screen, tween } from '@/engine';
import { largePicture } from '@/modules/general/arm/SoldierFigure';
import { StandingGeneral } from '@/modules/general/insight/StandingGeneral';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import type { TowerGuardRow } from '@/static_data/TowerFloor';
import { showAsyncImage } from '@/utils/asyncPictures';

declare module '@/engine/Node' {
  interface NodeData {
    /** `ident` of the guard in the floor's file. */
    guardIdent?: number;
  }
}

/** Attack on a guard: his place, his record, and his index from below. */
export interface TowerAttack {
  x: number;
  y: number;
  npc_ident: number;
  npc_index: number;
}

/** The place of the one who guards the floor. */
export const GUARDIAN = 9;

/** Screens wider than the design have the stairs further right. */
const DESIGN_RATIO = 1280 / 720;
export function wideShift(): number {
  const { width, height } = screen.frameSize;
  return width / height > DESIGN_RATIO ? 200 : 0;
}

/** Position of a guard on the stairs. */
export const guardPlace = (index: number): Point => ({
  x: 500 + 70 * index + wideShift(),
  y: 110 + 50 * index,
});

/** Angle, opacity and scale of a beaten guard. */
const FALLEN = { angle: -82, opacity: 153, scale: 0.92 };
/**
 * Places of the beaten guards at the foot of the stairs: the first one, the step to the next, and
 * the next row.
 */
const HEAP = { x: -140, y: -58, step: { x: -38, y: -6 }, row: { x: 16, y: 26 } } as const;
const IN_ROW = 5;
/** Leaps on the way down: length and height in pixels, and seconds. */
const LEAP = { length: 130, height: 46, seconds: 0.2 } as const;

/** A guard on the stairs; the last one is a great general. */
export class TowerGuardItem extends UIItem {
  /** The signs over a beaten guard, and over the last one. */
  _spGuardDie = '';
  _spGuardBossDie = '';

  private _figure = ref(Node, 'figure');
  private _button = ref(Button, 'touch');

  /** Index from below. */
  private _index = 0;
  private _generalName = '';

  initItem({ ident, generalId, soldierId }: TowerGuardRow, index: number): void {
    const { node } = this;
    const { x, y } = guardPlace(index);
    this._index = index;
    node.name = String(index);
    node.data.guardIdent = ident;
    node.setPosition(x, y);
    node.zIndex = -index;
    this._button.node.on('click', this._grardCallBack, this);
    const general = StaticData.instance.general.getItemById(generalId);
    const soldier = StaticData.instance.soldier.getSoldierById(soldierId);
    this._generalName = general?.name ?? '';
    const great = this._figure.getComponent(StandingGeneral);
    const sprite = this._figure.getComponent(Sprite);
    if (great && general) {
      great.show(picturePath(general.icon));
    } else if (sprite && soldier) {
      showAsyncImage(sprite, largePicture(soldier));
    }
  }

  /** Name of the guard's general. */
  get generalName(): string {
    return this._generalName;
  }

  /** Data for an attack on him. */
  get attack(): TowerAttack {
    const { x, y, data } = this.node;
    return { x, y, npc_ident: data.guardIdent ?? 0, npc_index: this._index };
  }

  /** Attacks the guard; a tap on the sign over the next one does the same. */
  _grardCallBack(): void {
    if (this._button.interactable) {
      EventCenter.instance.emit(EventEnum.TOWER_HERO_MOVE, this.attack);
    }
  }

  /** Whether he bars the way now. */
  get isNext(): boolean {
    return this._button.interactable;
  }

  setStatus(on: boolean): void {
    this._button.interactable = on;
  }

  /** Throws the beaten guard down the stairs. */
  upIcon(): void {
    this.setStatus(false);
    const sign = this._index === GUARDIAN ? this._spGuardBossDie : this._spGuardDie;
    loadFor(this, sign, SpriteFrame, (frame) => {
      this._button.disabledPicture = frame;
    });
    this._tumble();
  }

  private _tumble(): void {
    const { _figure: figure } = this;
    const { x, y } = this._resting;
    const leaps = Math.ceil(Math.hypot(x, y) / LEAP.length);
    const fall = tween(figure);
    for (let leap = 1; leap <= leaps; leap++) {
      const [middle, end] = [(leap - 0.5) / leaps, leap / leaps];
      const turn = (share: number) => share * (FALLEN.angle + 360 * leaps);
      fall
        .to(
          LEAP.seconds / 2,
          { x: x * middle, y: y * middle + LEAP.height, angle: turn(middle) },
          ease.sineOut,
        )
        .to(LEAP.seconds / 2, { x: x * end, y: y * end, angle: turn(end) }, ease.sineIn);
    }
    const { opacity } = FALLEN;
    fall.to(0.3, { opacity, scale: figure.scale * FALLEN.scale }).start();
  }

  /** Final position of the beaten guard, from his place on the stairs. */
  private get _resting(): Point {
    const [place, foot] = [guardPlace(this._index), guardPlace(0)];
    const [row, column] = [Math.floor(this._index / IN_ROW), this._index % IN_ROW];
    return {
      x: foot.x + HEAP.x + HEAP.step.x * column + HEAP.row.x * row - place.x,
      y: foot.y + HEAP.y + HEAP.step.y * column + HEAP.row.y * row - place.y,
    };
  }
}

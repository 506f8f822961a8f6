import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { Node, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Upper and lower edge of a part, beside a neighbour and without one. */
const TOP = [-32, 120] as const;
const FOOT = [-172, -296] as const;
/** Height of the lowest part, which has the text. */
const WRITING = 140;
const HEADING = 22;
const [WIDTH, MARGIN] = [270, 14];

/** The paper with what the next level takes. Where there is room, the house is drawn on it. */
export class BuildPlan extends UIItem {
  private _heading = ref(Node, 'heading');
  private _paper = ref(Node, 'paper');
  private _drawing = ref(Sprite, 'drawing');

  private _room = 0;

  draw(name: string): void {
    const path = `${VexaPath.MODULES_UI}main_city/spring/${name}_1`;
    showAsyncImage(this._drawing, path, () => this._fitDrawing());
  }

  /** Takes the room of the neighbours that are missing, and says where the middle of the writing is. */
  fit(isBelowGain: boolean, isAboveOrder: boolean): number {
    const top = TOP[isBelowGain ? 0 : 1];
    const foot = FOOT[isAboveOrder ? 0 : 1];
    this._heading.y = top + HEADING;
    this._paper.height = top - foot;
    this._paper.y = (top + foot) / 2;
    this._room = top - foot - WRITING;
    this._drawing.node.y = top - MARGIN - this._room / 2;
    this._fitDrawing();
    return foot + WRITING / 2;
  }

  private _fitDrawing(): void {
    const { node } = this._drawing;
    node.active = this._room > 0;
    if (node.width > 0 && node.height > 0) {
      node.scale = Math.min(1, WIDTH / node.width, (this._room - MARGIN) / node.height);
    }
  }
}

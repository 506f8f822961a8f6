import { pop } from '@/core/common/pop';
import { assets, Component, Label, Picture, ref, SpriteFrame } from '@/engine';
import { TownPiece } from './TownPiece';

/** Seconds between two new houses. */
const NEXT = 0.08;

interface Look {
  /** Picture of the governor's hall, by the city's quality. */
  readonly hall: string;
  readonly season: string;
  /** Stage of prosperity, from 1 to 3. */
  readonly stage: number;
  readonly name: string;
}

/** Painted town that a child governs. It changes with the season, and grows with its prosperity. */
export class Town extends Component {
  private _land = ref(Picture, 'land');
  private _wall = ref(Picture, 'court/wall');
  private _hall = ref(TownPiece, 'court/hall');
  private _name = ref(Label, 'court/wall/board/name');

  private _stage = 0;

  /** Whether all pictures have been loaded. */
  get isPainted(): boolean {
    const pictures = this.node.getComponentsInChildren(Picture);
    return pictures.every(({ path }) => !path || assets.get(path, SpriteFrame));
  }

  show({ hall, season, stage, name }: Look): void {
    const folder = `ui/scenes/child_city/town/${season}`;
    this._land.path = `${folder}/land`;
    this._wall.path = `${folder}/wall`;
    this._name.text = name;
    this._hall.look = hall;
    for (const piece of this.node.getComponentsInChildren(TownPiece)) {
      piece.node.active = piece.stage <= stage;
      piece.show(season);
    }
    if (this._stage > 0 && stage > this._stage) {
      this._build(stage);
    }
    this._stage = stage;
  }

  /** Adds the houses of a new stage, one after the other. */
  private _build(stage: number): void {
    const built = this.node
      .getComponentsInChildren(TownPiece)
      .filter((piece) => piece.stage > this._stage && piece.stage <= stage);
    built.forEach((piece, index) => {
      piece.drop(index * NEXT);
    });
    pop(this._hall.node);
  }
}

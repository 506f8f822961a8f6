/*
 * Composes the card of a daily mission from drawings that other features already have. A mission
 * names its layers by path and the part of the screen to show; the exported function looks it up,
 * paints the layers scaled to the card, then adds a shade and a frame. The paths are resolved
 * while a card is painted, not when this module loads.
 */
import { line, type Pen, picture, rect, SCREEN } from '../brush';
import { hollow, inset } from '../kit/layers';
import { GOLD_EDGE } from '../palette';
import { downwards, ramp } from '../ramp';
import { findScene } from './index';

/** A picture of another feature, where its upper left corner lies on the screen, and how large it is. */
type Layer = readonly [path: string, x?: number, y?: number, scale?: number];

/**
 * The view has no height, as it follows from the card's shape: 480 wide is shown at 296 / 480, so
 * about 470 of the height is seen.
 */
interface Mission {
  /** The part of the screen that is seen: its upper left corner and its width. */
  view: readonly [x: number, y: number, width: number];
  /**
   * Painted in this order, so the background comes first.
   */
  layers: readonly Layer[];
}

const jar = (state: string, x: number, shelf = 1): Layer => [
  `ui/scenes/jar/jar/normal/${state}/${shelf}`,
  x,
  324,
];

/** Glimpses of what there is to do every day. */
const MISSIONS: Readonly<Record<string, Mission>> = {
  jar: {
    view: [130, 190, 480],
    layers: [
      ['ui/scenes/jar/stall'],
      jar('laugh', 150),
      jar('tongue', 450),
      ['ui/scenes/jar/flash', 150, 110],
      jar('grin', 300),
      ['ui/scenes/jar/mallet', 330, 140, 1],
    ],
  },
  cup: {
    view: [60, 96, 560],
    layers: [['ui/scenes/arena/land'], ['ui/scenes/figure/赵云/standing', 170, 92, 0.95]],
  },
  ruins: {
    view: [420, 150, 520],
    layers: [
      ['ui/scenes/ancient_city/hall'],
      ['ui/scenes/ancient_city/door', 576, 224],
      ['ui/scenes/figure/青铜卫/standing/left', 740, 250, 0.6],
    ],
  },
  elite: {
    view: [60, 110, 520],
    layers: [['ui/scenes/elite/2'], ['ui/scenes/figure/华雄/standing', 60, 150, 0.8]],
  },
  heroes: {
    view: [300, 120, 680],
    layers: [
      ['ui/scenes/competition/night'],
      ['ui/scenes/competition/fighter/赵云', 222, 156],
      ['ui/scenes/competition/fighter/吕布/left', 538, 156],
    ],
  },
  demon: {
    view: [240, 50, 640],
    layers: [['ui/scenes/boss/land'], ['ui/scenes/boss/demon', 130, 4]],
  },
  tomb: {
    view: [330, 40, 460],
    layers: [
      ['ui/scenes/holy_battle/way/2', 0, 0],
      ['ui/scenes/holy_battle/beaten/flag', 400, 20, 1.4],
      ['ui/scenes/holy_battle/beaten/heap', 400, 20, 1.4],
      ['ui/scenes/holy_battle/guard/5', 116, -46, 0.8],
    ],
  },
};

const SIZE = { width: 296, height: 290 };

/**
 * Without a position a layer starts at the screen's corner, as suits a scene that fills the
 * screen. A path that finds nothing is skipped without an error, which leaves a gap in the card.
 */
function paintLayer(pen: Pen, [path, x = SCREEN.left, y = SCREEN.top, scale = 1]: Layer): void {
  pen.save();
  pen.translate(x, y);
  pen.scale(scale, scale);
  findScene(path)?.paint(pen);
  pen.restore();
}

/** The card of a daily mission, dark at its foot. */
export default (name: string) => {
  // An unknown name gives undefined instead of a card.
  const mission = MISSIONS[name];
  return (
    mission &&
    picture(SIZE.width, SIZE.height, (pen) => {
      const { width, height } = SIZE;
      const box = { x: 0, y: 0, width, height };
      const [left, top, seen] = mission.view;
      pen.save();
      pen.clip(hollow(inset(box, 2), 12));
      // A second save, so that the scale can be dropped while the rounded clip stays for the
      // shade.
      pen.save();
      // Scale first, then move, so the view is given in screen units. For the cup, x = 60 lands on
      // 0 and x = 620 on 296.
      pen.scale(width / seen, width / seen);
      pen.translate(-left, -top);
      for (const layer of mission.layers) paintLayer(pen, layer);
      pen.restore();
      rect(pen, 0, 150, width, 140, downwards(pen, ramp('12070400 → 120704e6'), 150, 250));
      pen.restore();
      // The frame waits until the clip is gone, which would cut off the outer half of its lines.
      line(pen, hollow(inset(box, 2), 12), 4.4, '#120704');
      line(pen, hollow(inset(box, 2), 12), 2.6, downwards(pen, GOLD_EDGE, 0, height));
    })
  );
};

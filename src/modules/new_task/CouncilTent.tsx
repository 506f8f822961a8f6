import { Mask, Picture } from '@/engine';
import { SpeechBubble } from '@/theme';
import type { Place } from '@/theme/place';
import { Adviser } from './Adviser';

/** From the upper edge of the screen down to the table before the adviser. */
const TABLE = 352;
const HEIGHT = 292;

/** A place by its design pixels from the upper left corner of the screen, 1280 × 720. */
export const at = (x: number, y: number) => ({ x: x - 640, y: 360 - y });

/** The tent in which the player's wars are planned. */
export const CouncilTent = (place: Place) => (
  <node name="tent" size={[1600, 900]} {...place}>
    <Picture sizing="custom" path="ui/scenes/task/tent" />
  </node>
);

interface AdviserPlaceProps {
  /** His middle from the left edge of the screen. */
  x: number;
  /** The middle of what he says, from his own. */
  speech: readonly [x: number, y: number];
  size: readonly [width: number, height: number];
  below?: number;
}

/** The adviser behind the table; his `Adviser` lets him speak. */
export const AdviserPlace = ({ x, speech, size, below = 0 }: AdviserPlaceProps) => (
  <node name="adviser" x={x - 640} y={360 - TABLE + HEIGHT / 2 + below}>
    <Adviser />
    <node name="view" size={[344, HEIGHT]}>
      <Mask />
      <node name="figure" size={[310, 405]} x={18} y={-58}>
        <Picture sizing="custom" />
      </node>
    </node>
    <SpeechBubble name="speech" label="talk" size={size} x={speech[0]} y={speech[1]} />
  </node>
);

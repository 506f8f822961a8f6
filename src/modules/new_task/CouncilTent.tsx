import { Mask, Picture } from '@/engine';
import { SpeechBubble } from '@/theme';
import type { Place, Size } from '@/theme/place';
import { Adviser } from './Adviser';

/** Height of the adviser behind the table. */
export const BEHIND_TABLE = 206;

/** The tent in which the player's wars are planned. */
export const CouncilTent = (place: Place) => (
  <node name="tent" size={[1600, 900]} {...place}>
    <Picture sizing="custom" path="ui/scenes/task/tent" />
  </node>
);

interface AdviserPlaceProps extends Place {
  /** Position of his speech from his middle, and its size. */
  speech: readonly [x: number, y: number];
  size: Size;
}

/** The adviser down to the edge of his table; his `Adviser` lets him speak. */
export const AdviserPlace = ({ speech: [x, y], size, ...place }: AdviserPlaceProps) => (
  <node name="adviser" {...place}>
    <Adviser />
    <node name="view" size={[344, 292]}>
      <Mask />
      <node name="figure" size={[310, 405]} x={18} y={-58}>
        <Picture sizing="custom" />
      </node>
    </node>
    <SpeechBubble name="speech" label="talk" size={size} x={x} y={y} />
  </node>
);

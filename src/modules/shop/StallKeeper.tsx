/*
 * Draws the keeper through a masked window ending at the counter's top edge, with the counter
 * after him so that it lies in front.
 */
import { onPage } from '@/core/common/onPage';
import { Mask } from '@/engine';
import { COUNTER } from '@/modules/arena/shop/stallPlaces';
import { Wave } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * The window reaches from here to COUNTER.top, so a top of 600 would give a height of 432 and a
 * middle of 384.
 */
const TOP = 168;
const WIDTH = 330;
const MIDDLE = 160;

interface StallKeeperProps {
  /** The name of his picture in `ui/scenes/figure`. */
  who: string;
}

/** Keeper of a stall behind his counter. */
export const StallKeeper = ({ who }: StallKeeperProps) => (
  <>
    <node
      name="keeper"
      size={[WIDTH, COUNTER.top - TOP]}
      {...onPage(MIDDLE, (COUNTER.top + TOP) / 2)}
    >
      <Mask />
      <Pic path={`ui/scenes/figure/${who}`} size={[428, 560]} anchor={[0.5, 0]} y={-346}>
        <Wave of="scaleY" />
      </Pic>
    </node>
    <Pic name="counter" path="ui/scenes/shop/counter" size={[490, 286]} {...onPage(85, 683)} />
  </>
);

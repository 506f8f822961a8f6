/*
 * A tappable horse cell with marks for StableSelItem to work with.
 */
import { HorseCell } from '@/modules/stable/HorseCell';
import { StableSelItem } from '@/modules/stable/StableSelItem';
import { Part, Seal } from '@/theme';

/**
 * Both seals lie on the same spot, so only one of them can be read at a time.
 */
export default (
  <HorseCell name="stable_sel_item" size={74} click="onTap">
    <StableSelItem />
    <Seal name="check" text="#horse.mark.train#" size={[24, 24]} x={23} y={23} />
    <Seal name="max" text="#horse.mark.full#" size={[24, 24]} x={23} y={23} />
    <Part part="ui/kit/padlock" name="lock" size={[30, 36]} y={8} />
  </HorseCell>
);

import { Picture } from '@/engine';
import { Part, PictureFrame } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place, Size } from '@/theme/place';
import { CropGate } from './CropGate';

const FRAME: Size = [626, 186];
/** Where those who wait stand; behind the first they are smaller and in the shade. */
const QUEUE = [-92, 0, 78, 155, 231];
const SHADE = 0xcfc2b4;

/** The place of a `CropGate`. */
export const Gate = (place: Place) => (
  <PictureFrame size={FRAME} {...place}>
    <CropGate />
    <Pic name="guard" path="" size={[190, 170]} x={-219} />
    <node name="queue">
      {QUEUE.map((x, index) => (
        <node
          name={`${index}`}
          size={index ? [165, 148] : [190, 170]}
          color={index ? SHADE : 0xffffff}
          active={false}
          x={x}
          y={index ? -11 : 0}
        >
          <Picture sizing="custom" />
        </node>
      )).reverse()}
    </node>
    <Part part="ui/kit/pictureFrame" size={FRAME} />
  </PictureFrame>
);

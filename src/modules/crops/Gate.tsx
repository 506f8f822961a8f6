/*
 * Builds a picture frame around two figures of one size and a `queue` node, and hands the first
 * figure to the `CropGate` component as its `_person`.
 */
import { Part, PictureFrame } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place, Size } from '@/theme/place';
import { CropGate } from './CropGate';

const FRAME: Size = [626, 186];
const PERSON: Size = [190, 170];

/** Node of a `CropGate`. */
export const Gate = (place: Place) => (
  <PictureFrame size={FRAME} {...place}>
    <CropGate _person={<Pic name="person" path="" size={PERSON} />} />
    <Pic name="guard" path="" size={PERSON} x={-219} />
    <node name="queue" />
    <Part part="ui/kit/pictureFrame" size={FRAME} />
  </PictureFrame>
);

import { Sprite } from '@/engine';
import { CellSelection, Part, Text } from '@/theme';

export const HEAD_SIZE = 96;
/** Distance of the corner marks from the middle. */
export const HEAD_CORNER = 31;

/** A general's head in the frame of his quality, with his name: what all lists of generals have in common. */
export const HeadPicture = () => (
  <>
    <Part part="ui/kit/cells/1" name="spQuality" size={[HEAD_SIZE, HEAD_SIZE]} />
    <node name="spIcon" size={[84, 84]}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/shade" name="namebg" size={[88, 44]} y={-22} scale={[1, -1]} />
    <Text name="lbName" size={19} width={90} shrink outline={4} y={-33} />
    <CellSelection name="spSelected" size={HEAD_SIZE} active={false} />
  </>
);

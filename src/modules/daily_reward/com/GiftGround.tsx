import { Mask } from '@/engine';
import { Appear, Occasion, type OccasionProps, Part } from '@/theme';

/** The size of the whole painting, and how much smaller it lies on the board. */
const PAINTING = [1280, 720] as const;
const SCALE = 0.7;
const SIZE = [PAINTING[0] * SCALE, PAINTING[1] * SCALE] as const;

/** The ground of a board with gifts, which comes up over the city: a small painting with its host on the right. */
export const GiftGround = ({ name, ...occasion }: OccasionProps & { name: string }) => (
  <node name={name} size={SIZE}>
    <Appear way="rise" />
    <node size="full">
      <Mask />
      <node size={PAINTING} scale={SCALE}>
        <Occasion {...occasion} />
      </node>
    </node>
    <Part part="ui/kit/pictureFrame" name="frame" size={[SIZE[0] + 16, SIZE[1] + 16]} />
  </node>
);

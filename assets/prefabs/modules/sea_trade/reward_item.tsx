import { Picture } from '@/engine';
import { Part, Plate, Value } from '@/theme';

/** Reward for the goods above it. */
export default (
  <Plate name="reward_item" size={[134, 34]}>
    <Part part="ui/kit/arrow" size={[14, 18]} angle={-90} y={26} />
    <node name="icon" size={[32, 32]} x={-46} y={1}>
      <Picture sizing="custom" />
    </node>
    <Value name="num" size={21} width={84} shrink x={14} />
  </Plate>
);

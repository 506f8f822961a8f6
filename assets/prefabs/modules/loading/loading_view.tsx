/*
 * Waiting screen that blocks input: an animation, and a bar with a count that stays hidden until
 * it is activated.
 */
import { Animator, BlockInput } from '@/engine';
import { LoadingView } from '@/modules/loading/LoadingView';
import { Bar, Text } from '@/theme';

export default (
  <node name="loading_view" size="full">
    <LoadingView />
    <BlockInput />
    <node name="loadingEff">
      <Animator />
    </node>
    <node name="progressNode" active={false}>
      <Bar name="progressBar" width={420} />
      <Text name="count" y={28} outline={4} />
    </node>
  </node>
);

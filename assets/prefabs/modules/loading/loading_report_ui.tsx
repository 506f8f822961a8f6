import { BlockInput, Picture, ProgressBar } from '@/engine';
import { LoadingReportView } from '@/modules/loading/LoadingReportView';
import { Part, Text } from '@/theme';

/** Two armies under arms, until they may fight. */
export default (
  <node name="loading_report_ui" size="full">
    <LoadingReportView />
    <BlockInput />
    <Part part="ui/kit/dim" name="randon_bg" size="full" />
    <node name="a610" y={30}>
      <Picture path="ui/scenes/battle/muster" />
    </node>
    <Part part="ui/kit/barWell" name="progress" size={[460, 16]} y={-120}>
      <Part part="ui/kit/barFaces/gold" name="foreground" size={[456, 12]} />
      <ProgressBar bar="foreground" />
    </Part>
    <Text text="#20501#" size={20} outline={4} y={-152} />
  </node>
);

import { Part, Text } from '@/theme';
import { HostWords } from './HostWords';

/** The bubble beside the host of an activity. */
export const HostSpeech = ({ topic }: { topic: string }) => (
  <node name="speech" x={236} y={218} opacity={0}>
    <HostWords topic={topic} />
    <Part part="ui/kit/speechBubble" size={[256, 92]} scale={[-1, 1]} />
    <Text name="label" color={0x3a1d10} width={226} lineHeight={27} y={7} />
  </node>
);

import { VexaPath } from '@/config/VexaPath';
import { BELOW, onPage } from '@/core/common/onPage';
import { Picture, type PrefabContent } from '@/engine';
import { Speech } from '@/modules/levy/Speech';
import { TownsPerson } from '@/modules/levy/TownsPerson';
import { ON_PAPER, Part, Pulse, Text } from '@/theme';
import { Master } from './Master';

interface StudyPageProps {
  name: string;
  children?: PrefabContent;
}

/** A tab without a frame: the hall of learning by night. Before the window stands the node "master/person". */
export const StudyPage = ({ name, children }: StudyPageProps) => (
  <node name={name} size={[1224, 568]}>
    <node size={[1600, 900]} y={BELOW}>
      <Picture sizing="custom" path="ui/scenes/books/study" />
    </node>
    {children}
  </node>
);

/** The teacher behind the desk; without a name he comes later. */
export const Teacher = ({ who = '' }: { who?: string }) => (
  <node name="person" {...onPage(596, 397)}>
    <TownsPerson />
    <node name="figure" size={[280, 303]} anchor={[152 / 344, 0]} opacity={who ? 255 : 0}>
      <Picture sizing="custom" path={who && `${VexaPath.FEAST_GUEST}${who}/body`} />
    </node>
  </node>
);

/** Teacher of a technology with his speech; `words` is the bubble's place on the page. */
export const TeacherOnCall = ({ words, x }: { words: readonly [number, number]; x?: number }) => (
  <node name="master" x={x}>
    <Master />
    <Teacher />
    <Part
      part="ui/kit/speechBubble"
      name="bubble"
      size={[240, 66]}
      anchor={[0, 0]}
      {...onPage(...words)}
    >
      <Text name="label" lineHeight={26} {...ON_PAPER} />
      <Speech row={11} />
    </Part>
  </node>
);

/** The flame's light on the wall. */
export const LampLight = () => (
  <node size={[300, 300]} {...onPage(268, 330)} opacity={90}>
    <Picture sizing="custom" path="ui/scenes/smithy/glow" />
    <Pulse />
  </node>
);

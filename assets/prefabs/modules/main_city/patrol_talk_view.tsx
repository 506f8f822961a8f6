/*
 * Shows a patrol conversation: portrait, name, question and three answer buttons that share the
 * handler onAnswer, each with its own number after the colon.
 */
import { Layout, Sprite } from '@/engine';
import { PatrolTalkView } from '@/modules/main_city/PatrolTalkView';
import { Appear, CloseButton, Dim, GreenButton, Panel, Part, Text, Title } from '@/theme';

/**
 * The question hangs from its top at y 62, so longer text grows downward. Three lines of 34 end at
 * -40, clear of the answers, whose top is at -71. The answers take 3 * 210 + 2 * 20 = 670 of the
 * panel's 760.
 */
export default (
  <node name="patrol_talk_view" size="full">
    <PatrolTalkView />
    <Dim />
    <Panel name="panel" size={[760, 300]} y={-60}>
      <Appear />
      <Part part="ui/kit/cells/3" name="portrait" size={[168, 168]} x={-262} y={32}>
        <node name="icon" size={[150, 150]}>
          <Sprite sizing="custom" />
        </node>
      </Part>
      <Title name="name" size={30} align="left" x={-152} y={96} />
      <Text name="question" size={22} width={470} lineHeight={34} anchor={[0, 1]} x={-152} y={62} />
      <node name="answers" size={[0, 56]} y={-98}>
        <Layout type="horizontal" fits spacing={20} />
        {[1, 2, 3].map((answer) => (
          <GreenButton name={`answer_${answer}`} size={[210, 54]} click={`onAnswer:${answer}`} />
        ))}
      </node>
      <CloseButton x={370} y={140} click="disposeSelf" />
    </Panel>
  </node>
);

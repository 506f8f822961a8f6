/*
 * Full-screen announcement of two matched players. Side is drawn twice, once for each player, with
 * its pictures, names and facts placed around the x it is given, and the VS title goes between the
 * halves.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Sprite } from '@/engine';
import { TournamentMatchSuccessView } from '@/modules/tournament/TournamentMatchSuccessView';
import { Note, Part, Text, Title, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

/** Facts about both players: node, text id of the title, and height. */
const FACTS = [
  ['rank', 16181, 512],
  ['level', 16182, 546],
  ['power', 16183, 580],
] as const;

/**
 * Half of the screen for one player. The side is part of the node names, as in left_avatar and
 * right_power, which keeps the halves apart. The right figure is mirrored by a scale of -1, and
 * both move 20 towards the middle: 340 becomes 360 and 940 becomes 920. The figure picture starts
 * at opacity 0. Fact titles are named differently: title_1 on the left, "title_1 copy" on the
 * right.
 */
const Side = ({ side, x }: { side: 'left' | 'right'; x: number }) => (
  <>
    <Pic path="ui/scenes/boards/blaze" size={[470, 470]} opacity={170} {...onScreen(x, 300)} />
    <node
      name={`${side}_person`}
      scale={[side === 'left' ? 1 : -1, 1]}
      {...onScreen(side === 'left' ? x + 20 : x - 20, 420)}
    >
      <GeneralFigure />
      <node name="figure" size={[260, 340]} anchor={[0.5, 0]} opacity={0}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Part part="ui/kit/panelPlain" size={[360, 200]} {...onScreen(x, 516)} />
    <node name={`${side}_avatar`} size={[64, 64]} {...onScreen(x - 122, 462)}>
      <Sprite sizing="custom" />
    </node>
    <Text
      name={`${side}_name`}
      size={24}
      align="left"
      width={220}
      shrink
      {...onScreen(x - 72, 450)}
    />
    <Note name={`${side}_qu`} align="left" width={220} shrink {...onScreen(x - 72, 480)} />
    {FACTS.map(([name, title, y], index) => (
      <>
        <Note
          name={`title_${index + 1}${side === 'left' ? '' : ' copy'}`}
          text={`#${title}#`}
          align="left"
          {...onScreen(x - 150, y)}
        />
        <Value name={`${side}_${name}`} size={22} align="right" {...onScreen(x + 156, y)} />
      </>
    ))}
  </>
);

/**
 * The halves stand at 340 and 940, both 300 away from the VS title at 640; move them together to
 * keep the title in the middle.
 */
export default (
  <node name="match_success_ui" size="full">
    <TournamentMatchSuccessView />
    <BlockInput />
    <Part part="ui/kit/dim" name="mask" size="full">
      <Part part="ui/kit/dim" size="full" />
    </Part>
    <node name="container">
      <node name="bg">
        <Side side="left" x={340} />
        <Side side="right" x={940} />
        <node name="vs" {...onScreen(640, 330)}>
          <Title text="VS" size={110} />
        </node>
      </node>
      <node name="hand" {...onScreen(640, 170)} scale={1.8} />
    </node>
  </node>
);

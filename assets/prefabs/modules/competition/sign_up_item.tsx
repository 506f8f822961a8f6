/*
 * Card for signing up, with a standing figure behind a board that gives a name, levels and a head
 * count. The glow under "own" and the speech bubble start inactive.
 */
import { Sprite } from '@/engine';
import { FighterFigure } from '@/modules/competition/FighterFigure';
import { SignUpItem } from '@/modules/competition/SignUpItem';
import { Note, Panel, Part, SpeechBubble, Text, Title, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * The figure starts at opacity 0 and is anchored at its feet. From y -186 its 405 units reach 219,
 * just under the card's top at 220. The board comes later in the tree, so it covers the feet.
 */
export default (
  <node name="sign_up_item" size={[380, 440]}>
    <SignUpItem />
    <node name="own" active={false}>
      <Pic path="ui/scenes/boards/blaze" size={[460, 460]} opacity={190} y={40} />
    </node>
    <node name="herald" y={-186}>
      <FighterFigure />
      <node name="figure" size={[310, 405]} anchor={[0.5, 0]} x={16} opacity={0}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Panel name="board" size={[310, 138]} y={-150}>
      <Title name="name" size={38} y={36} />
      <Note name="levels" y={-2} />
      <Part part="ui/kit/divider" size={[250, 1.5]} y={-20} />
      <Text text="#competition.signup.count#" align="right" x={24} y={-42} />
      <Value name="num" text="0" size={26} align="left" x={36} y={-42} />
    </Panel>
    <SpeechBubble name="speech" size={[228, 96]} x={-84} y={176} active={false} />
  </node>
);

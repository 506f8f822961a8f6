import { onScreen } from '@/core/common/onScreen';
import { GreenButton, Note, Part, RoundButton } from '@/theme';

interface PartingsProps {
  /** Text of the button, and names of the ways to end the bond. */
  caption: string;
  ways: readonly string[];
  /** Hint about the consequences. */
  hint?: string;
}

const STEP = 54;
const ROOM = { plain: 24, hint: 94 } as const;

/** Button that opens the ways to end a bond. */
export const Partings = ({ caption, ways, hint }: PartingsProps) => {
  const height = ways.length * STEP + (hint ? ROOM.hint : ROOM.plain);
  return (
    <node name="bottomNode">
      <RoundButton
        name="btnBreak"
        colour="bronze"
        icon="fragment"
        caption={caption}
        click="onTouchBottomBtn"
        {...onScreen(1220, 662)}
      />
      <Part
        part="ui/kit/panelPlain"
        name="breakBtnPanel"
        size={[216, height]}
        anchor={[0.5, 0]}
        {...onScreen(1152, 618)}
      >
        {hint !== undefined && (
          <Note name="hint1" text={hint} width={180} lineHeight={26} y={height - 48} />
        )}
        {ways.map((text, index) => (
          <GreenButton
            small
            name={`btnBreak${index + 1}`}
            text={text}
            size={[172, 50]}
            click="onTouchBreakBtn"
            y={12 + STEP * (ways.length - index - 0.5)}
          />
        ))}
      </Part>
    </node>
  );
};

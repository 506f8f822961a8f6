import { Align, Layout, type PrefabContent } from '@/engine';
import { Part, RedDot, RoundButton } from '@/theme';
import { FitAround } from '@/theme/FitAround';
import { BELOW_NOTCH } from '@/theme/place';
import { SignButton } from './SignButton';

interface MenuBoardProps {
  /** Buttons by node name and caption, with the sign if its name differs. */
  buttons: readonly (readonly [name: string, caption: string, sign?: string])[];
  spacing?: number;
  children?: PrefabContent;
}

/** The board with the ways to the features, beside the great disc. Its origin is the lower right corner of the screen. */
export const MenuBoard = ({ buttons, spacing = 26, children }: MenuBoardProps) => (
  <node name="rightBottomBar">
    <Align right={0} bottom={0} />
    <Part part="ui/kit/menuBoard" name="bg_bottom" size={[786, 84]} anchor={[1, 0]} x={BELOW_NOTCH}>
      <FitAround around="hLayout" room={232 + BELOW_NOTCH} />
    </Part>
    <node name="hLayout" size={[430, 50]} anchor={[1, 0.5]} x={-167} y={50}>
      <Layout type="horizontal" fits spacing={spacing} />
      {buttons.map(([name, caption, sign = caption]) => (
        <SignButton name={name} sign={sign} caption={caption}>
          <RedDot x={23} y={20} active={false} />
        </SignButton>
      ))}
    </node>
    <RoundButton name="fightBtn" radius={58} icon="征战" caption="征战" x={-67} y={70} />
    {children}
  </node>
);

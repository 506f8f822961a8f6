import { Align, Layout } from '@/engine';
import { SignButton } from '@/modules/main_city/SignButton';
import { Part, RedDot, RoundButton } from '@/theme';
import { FitAround } from '@/theme/FitAround';
import { BELOW_NOTCH } from '@/theme/place';

const BUTTONS = [
  ['btnGeneral', '武将'],
  ['btnEquip', '装备'],
  ['btnStrengthen', '强化'],
  ['btnTechnology', '科技'],
  ['btnCrops', '军团'],
  ['btnMansion', '府邸'],
] as const;

/** Its origin is the lower right corner of the screen. */
export default (
  <node name="rightBottomBar">
    <Align right={0} bottom={0} />
    <Part part="ui/kit/menuBoard" name="bg_bottom" size={[786, 84]} anchor={[1, 0]} x={BELOW_NOTCH}>
      <FitAround around="hLayout" room={232 + BELOW_NOTCH} />
    </Part>
    <node name="hLayout" size={[430, 50]} anchor={[1, 0.5]} x={-167} y={50}>
      <Layout type="horizontal" fits spacing={26} />
      {BUTTONS.map(([name, caption]) => (
        <SignButton name={name} sign={caption} caption={caption}>
          <RedDot x={23} y={20} active={false} />
        </SignButton>
      ))}
    </node>
    <RoundButton name="fightBtn" radius={58} icon="征战" caption="征战" x={-67} y={70} />
    <RoundButton
      name="rightMainCityBtn"
      radius={58}
      icon="主城"
      caption="主城"
      x={-67}
      y={70}
      active={false}
    />
  </node>
);

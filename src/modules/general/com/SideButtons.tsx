import { RedDot, RoundButton } from '@/theme';

/** Buttons beside a general; the `GeneralInfoUI` shows those that apply to him. */
export const SideButtons = () => (
  <>
    <RoundButton
      name="swornBtn"
      active={false}
      radius={27}
      icon="结义"
      caption="结义"
      y={178}
      click="onSworn"
    >
      <RedDot x={20} y={20} active={false} />
    </RoundButton>
    <RoundButton
      name="insightBtn"
      active={false}
      colour="red"
      radius={27}
      icon="太极"
      caption="顿悟"
      y={106}
      click="onInsight"
    />
    <RoundButton
      name="collectBtn"
      active={false}
      radius={27}
      icon="图鉴"
      caption="图鉴"
      y={34}
      click="onCollect"
    />
    <RoundButton
      name="decomposeBtn"
      active={false}
      radius={27}
      icon="降低"
      caption="降阶"
      y={-38}
      click="onDecompose"
    />
    <RoundButton
      name="btnShare"
      active={false}
      radius={27}
      icon="卷轴"
      caption="分享"
      y={-110}
      click="onShare"
    />
  </>
);

import { Align, Layout } from '@/engine';
import { ChatTicker } from '@/modules/chat/ChatTicker';
import { Part, RoundButton, Text } from '@/theme';

/** Bar whose origin is the lower left corner of the screen. */
export default (
  <node name="leftBottomBar">
    <Align left={0} bottom={0} />
    <RoundButton
      name="worldBtn"
      colour="green"
      radius={36}
      icon="世界"
      caption="世界"
      x={48}
      y={60}
    />
    <RoundButton
      name="mainCityBtn"
      colour="red"
      radius={36}
      icon="主城"
      caption="主城"
      x={48}
      y={60}
      active={false}
    />
    <node name="left_layout" size={[58, 0]} anchor={[0.5, 0]} x={48} y={124}>
      <Layout fits reversed spacing={30} />
      <RoundButton
        name="resBtn"
        colour="bronze"
        radius={29}
        icon="农田"
        caption="资源"
        active={false}
      />
      <RoundButton
        name="areaBtn"
        colour="blue"
        radius={29}
        icon="城池"
        caption="郡县"
        active={false}
      />
    </node>
    <RoundButton name="build_team_btn" colour="bronze" radius={29} icon="建造" x={48} y={150}>
      <Part part="ui/kit/levelPlate" name="f30" size={[58, 22]} y={-28}>
        <Text name="count_label" size={16} outline={3} />
      </Part>
    </RoundButton>
    <ChatTicker x={306} y={42} />
  </node>
);

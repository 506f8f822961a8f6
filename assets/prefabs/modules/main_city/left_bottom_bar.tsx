import { Align, BlockInput, Layout, Mask, Picture, RichText } from '@/engine';
import { ShowNewChatUI } from '@/modules/chat/ShowNewChatUI';
import { CHAT_PICTURES } from '@/modules/chat/Speech';
import { INK, Part, RoundButton, Text, Well } from '@/theme';

/** The chat's latest lines. */
const TICKER = { width: 418, height: 72 };

/** Its origin is the lower left corner of the screen. */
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
    <Well name="show_new_chat_msg" size={[TICKER.width, TICKER.height]} x={306} y={42}>
      <ShowNewChatUI _messages={[0, 1, 2].map((line) => `content/message_${line}`)} />
      <BlockInput />
      <node name="icon" size={[34, 34]} x={-184}>
        <Picture sizing="custom" path="ui/sign/聊天" />
      </node>
      <node name="content" size={[350, 66]} x={22}>
        <Mask />
        <Layout />
        {[0, 1, 2].map((line) => (
          <node name={`message_${line}`} anchor={[0, 0.5]} color={INK.sand} x={-172}>
            <RichText
              atlas={CHAT_PICTURES}
              fontSize={20}
              lineHeight={22}
              maxWidth={344}
              hasLinks={false}
            />
          </node>
        ))}
      </node>
    </Well>
  </node>
);

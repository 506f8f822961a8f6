import { onScreen } from '@/core/common/onScreen';
import { Align, Button } from '@/engine';
import { CLIP } from '@/modules/confidant/famousLadies';
import { LadyPicture } from '@/modules/confidant/info/LadyPicture';
import { ConfidantWelcomeUI } from '@/modules/confidant/welcome/ConfidantWelcomeUI';
import { Dim, Note, ON_PAPER, Part, Pulse, RoundButton, Text } from '@/theme';
import { FitAround } from '@/theme/FitAround';

/** A lady greets the player in his city. */
export default (
  <node name="confidant_welcome_ui" size="full">
    <ConfidantWelcomeUI />
    <Dim>
      <Button click="disposeSelf" pressScale={1} />
    </Dim>
    <node name="lady" {...onScreen(430, 386)}>
      <Align bottom={334} />
      <LadyPicture name="beautyAni" size={CLIP} />
    </node>
    <node name="talkNode" {...onScreen(820, 250)}>
      <Part part="ui/kit/speechBubble" size={[420, 130]} anchor={[0, 1]} x={-210} y={84}>
        <FitAround around="talkLb" room={48} roomAbove={92} minWidth={220} />
      </Part>
      <Text name="name" size={22} align="left" outline={3} x={-186} y={56} />
      <Text
        name="talkLb"
        size={22}
        align="left"
        width={372}
        lineHeight={32}
        {...ON_PAPER}
        anchor={[0, 1]}
        x={-186}
        y={34}
      />
    </node>
    <RoundButton
      name="btnSetting"
      icon="setting"
      caption="#confidant.welcome#"
      click="onSetting"
      {...onScreen(1180, 640)}
    />
    <node {...onScreen(760, 660)}>
      <Note text="#won.tap#" size={18} />
      <Pulse />
    </node>
  </node>
);

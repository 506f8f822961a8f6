import { CGVideoPlayerView } from '@/core/common/CGVideoPlayerView';
import { ChatBtnFullScreen } from '@/core/common/ChatBtnFullScreen';
import { ErrorManager } from '@/core/manager/ErrorManager';
import { Init } from '@/core/manager/Init';
import { Main } from '@/core/manager/Main';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { BlockInput, Picture } from '@/engine';
import { GeneralNews } from '@/modules/general/GeneralNews';
import { HouseNews } from '@/modules/guide/HouseNews';
import { GoldButton, Panel, RoundButton, Text } from '@/theme';

/** The one scene: the title picture, the opening film, and the layers of all screens. */
export default (
  <node name="Main">
    <node name="SingletonComponent">
      <UpdateManager />
      <Init />
      <ErrorManager />
      <GeneralNews />
      <HouseNews />
    </node>
    <node name="Canvas" size="full">
      <Main />
      <node name="mainBg">
        <Picture path="ui/login/title_bg" />
        <node name="signin_logo" y={120}>
          <Picture path="ui/login/signin_logo" />
        </node>
      </node>
      <node name="cg_ui" size="full" active={false}>
        <CGVideoPlayerView />
      </node>
      <GoldButton name="skip" text="#8#" x={540} y={310} active={false} />
      <node name="UIRoot" size="full">
        <node name="ui" size="full" />
        <node name="pop" size="full" />
        <node name="chat" size="full">
          <RoundButton name="chatBtn" icon="chat" x={-590} y={-60}>
            <ChatBtnFullScreen />
          </RoundButton>
        </node>
        <node name="guide" size="full" />
        <node name="fcm" size="full" />
        <node name="tips" size="full" />
        <node name="clickNode" size="full">
          <node name="clickPos" />
        </node>
        <node name="loading" size="full" />
        <node name="loading_ring" size="full" active={false}>
          <BlockInput />
          <Text text="加载中..." size={18} y={-64} outline={3} />
        </node>
        <Panel name="error" size={[900, 480]} active={false}>
          <Text name="error_txt" width={820} align="left" x={-410} />
          <GoldButton name="close_btn" y={-190} text="#8#" />
        </Panel>
      </node>
    </node>
  </node>
);

import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_AssistantSetting } from '@/network/protocol/ProtocolAssistant';
import { feature } from '../feature';

/** Keeps what the assistant is to do for the player by itself. */
export default feature((_player, { on, send, atLogin }) => {
  let settingInfo = '{}';

  atLogin(() =>
    send(Protocol.S_2_C_ASSISTANT_SETTING, { ...new Protocol_S2C_AssistantSetting(), settingInfo }),
  );
  on(Protocol.C_2_S_ASSISTANT_SETTING, (settings) => {
    settingInfo = settings.settingInfo;
  });
});

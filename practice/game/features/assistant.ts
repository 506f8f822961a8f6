import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_AssistantSetting } from '@/network/protocol/ProtocolAssistant';
import { feature } from '../feature';

/** What the assistant does for the player by itself. */
export default feature((_player, { send, atLogin }) => {
  atLogin(() =>
    send(Protocol.S_2_C_ASSISTANT_SETTING, {
      ...new Protocol_S2C_AssistantSetting(),
      settingInfo: '{}',
    }),
  );
});

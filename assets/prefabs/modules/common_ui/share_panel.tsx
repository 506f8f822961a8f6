/*
 * Offers the chat channels as a column of buttons in a tooltip, all sharing one handler.
 */
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { BlockInput } from '@/engine';
import { ShareView } from '@/modules/common_ui/ShareView';
import { GreenButton, Tooltip } from '@/theme';

/**
 * Each entry is node name, caption and message type; the type is passed after the colon in
 * onChannel. The order sets the height: indexes 0 to 3 give y 81, 27, -27 and -81.
 */
const CHANNELS = [
  ['btnRegion', '#2016#', ChatMsgType.CHAT_AREA],
  ['btnCountry', '#2014#', ChatMsgType.CHAT_COUNTRY],
  ['btnCorps', '#2015#', ChatMsgType.CHAT_CROPS],
  ['btnServer', '#2013#', ChatMsgType.CHAT_ALL],
] as const;

export default (
  <Tooltip name="share_panel" size={[138, 232]}>
    <ShareView />
    <BlockInput />
    {CHANNELS.map(([name, text, channel], index) => (
      <GreenButton
        small
        name={name}
        text={text}
        click={`onChannel:${channel}`}
        y={81 - index * 54}
      />
    ))}
  </Tooltip>
);

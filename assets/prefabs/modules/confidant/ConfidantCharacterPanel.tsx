import { BlockInput } from '@/engine';
import { ConfidantCharacterPanel } from '@/modules/confidant/info/ConfidantCharacterPanel';
import { CloseButton, HeadFrame, Heading, INK, Note, Part, Text } from '@/theme';

/** Card with the character of a famous lady. */
export default (
  <Part part="ui/kit/panelPlain" name="confidant_character_panel" size={[330, 176]}>
    <ConfidantCharacterPanel />
    <BlockInput />
    <Heading text="#7578#" width={300} x={2} y={56} />
    <HeadFrame name="headIcon" size={88} quality={7} x={-104} y={-14}>
      <Text name="nameLb" size={19} outline={4} width={92} shrink y={-54} />
    </HeadFrame>
    <Note name="characterDesc" text="#7580#" align="left" x={-44} y={14} />
    <Text name="characterLb" color={INK.gold} align="left" width={116} shrink x={42} y={14} />
    <Note name="giftDesc" text="#7579#" align="left" x={-44} y={-24} />
    <Text name="giftLb" color={INK.gold} align="left" width={190} shrink x={-44} y={-54} />
    <CloseButton name="btnClose" x={156} y={80} />
  </Part>
);

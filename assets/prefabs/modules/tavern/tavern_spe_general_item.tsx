/*
 * Builds one card for a famous general: the seated guest, a title bar with the name, the opening
 * level, a progress bar with its text and a hint.
 */
import { SeatedGuest } from '@/modules/tavern/SeatedGuest';
import { TavernSpeGeneralItem } from '@/modules/tavern/TavernSpeGeneralItem';
import { Bar, BarText, INK, Part, Rich, Text } from '@/theme';

/**
 * The guest comes before the texts, so they are drawn over the figure. Bar and label share y =
 * -134.
 */
export default (
  <Part part="ui/kit/panelPlain" name="tavern_spe_general_item" size={[276, 470]}>
    <TavernSpeGeneralItem />
    <SeatedGuest name="guest" y={-28} scale={0.8} />
    <Part part="ui/kit/heading" name="title" size={[262, 42]} x={0} y={206}>
      <Text name="name" size={28} outline={3} />
    </Part>
    <Text name="openLvLb" size={20} color={INK.sand} width={256} shrink y={-96} />
    <Bar name="expProgressBar" colour="gold" width={220} height={18} y={-134} />
    <BarText name="expLb" y={-134} />
    <Rich name="getHint" size={20} width={240} lineHeight={28} y={-188} />
  </Part>
);

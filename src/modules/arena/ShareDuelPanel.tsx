import { DialogFrame, Dim, RedButton } from '@/theme';

const CHANNELS = [
  ['btnRegion', '地区'],
  ['btnCountry', '国家'],
  ['btnCorps', '军团'],
  ['btnServer', '全服'],
] as const;

/** Asks where a duel is to be shown; `onShare` of the screen gets the name of the button. */
export const ShareDuelPanel = ({ title }: { title: string }) => (
  <node name="nodeShare" size="full">
    <Dim />
    <DialogFrame size={[620, 220]} title={title} close="closeShare" onClose="onShareClose" />
    {CHANNELS.map(([name, text], index) => (
      <RedButton
        name={name}
        text={text}
        size={[128, 58]}
        x={(index - 1.5) * 142}
        y={-6}
        click={`onShare:${name}`}
      />
    ))}
  </node>
);

import { onScreen } from '@/core/common/onScreen';
import { BlockInput, type PrefabContent } from '@/engine';
import { Heading, LowerEdge, Panel, RoundButton, ScrollArea, SpeechBubble } from '@/theme';
import { Pic } from '@/theme/Pic';

interface MerchantPlaceProps {
  name: string;
  /** The name of his painting. */
  figure: string;
  /** The texts of his name and of what he says. */
  title: string;
  words: string;
  /** Player's amount of the merchant's currency, if the head does not show it. */
  purse?: PrefabContent;
  /** The component that trades for him. */
  children: PrefabContent;
}

/** A merchant in the hall, beside the board of his goods. */
export const MerchantPlace = ({
  name,
  figure,
  title,
  words,
  purse = null,
  children,
}: MerchantPlaceProps) => (
  <node name={name} size="full">
    {children}
    <BlockInput />
    <Pic
      name="merchant"
      path={`ui/scenes/figure/${figure}`}
      size={[318, 416]}
      anchor={[0.5, 0]}
      scale={[-1, 1]}
      {...onScreen(654, 664)}
    />
    <SpeechBubble name="speech" text={words} size={[220, 96]} {...onScreen(620, 186)} />
    <LowerEdge radius={72} {...onScreen(640, 650)} />
    <RoundButton
      name="close"
      radius={58}
      icon="行军"
      caption="#ancientCity.merchant.leave#"
      click="onClose"
      {...onScreen(640, 650)}
    />
    <RoundButton
      name="exchange_all"
      icon="宝箱"
      caption="#4746#"
      click="onExchangeAllClick"
      {...onScreen(510, 662)}
    />
    <Panel name="panel" size={[452, 550]} {...onScreen(1032, 352)}>
      <Heading text={title} width={420} y={236} />
      {purse}
      <ScrollArea name="list" size={[426, 460]} spacing={6} y={-20} />
    </Panel>
  </node>
);

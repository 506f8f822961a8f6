import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { type PrefabContent, ScrollView } from '@/engine';
import {
  ColumnBand,
  ListArea,
  Occasion,
  type OccasionProps,
  OfferNote,
  OfferTitle,
  Rich,
  Text,
} from '@/theme';
import { HostSpeech } from './HostSpeech';

interface ActivityPanelProps extends OccasionProps {
  name: string;
  /** Topic of the host: the word in the keys of his lines. */
  says?: string;
  /** Content beside the time, such as the player's progress. */
  notes?: PrefabContent;
  /** The panel's class, and what it has besides. */
  children: PrefabContent;
}

/** A panel of the activity window: its painting, its name and time, and the list of what it offers. */
export const ActivityPanel = ({ name, says, notes, children, ...occasion }: ActivityPanelProps) => (
  <node name={name} size="full">
    <Occasion {...occasion} />
    {says !== undefined && <HostSpeech topic={says} />}
    <OfferTitle name="title" x={-378} y={214} />
    <node name="desc" active={false}>
      <OfferNote name="left" label="time" sign="限时" x={-213} y={158} />
      <Rich name="content" size={20} align="left" width={640} x={-376} y={117} />
      {notes}
    </node>
    <node name="reward">
      <ColumnBand name="header" />
      <ListArea name="body" size={[790, 417]} x={-18} y={-152}>
        <ScrollView />
        <ReuseScrollCtl />
      </ListArea>
      <Text name="missing" text="#activity.missing#" outline={4} active={false} x={-18} />
    </node>
    {children}
  </node>
);

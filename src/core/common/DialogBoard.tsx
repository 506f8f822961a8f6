/*
 * Lays out a dialog with an empty body between a subtitle and two buttons, over a dimmed
 * background. The corner button and "cancel" both call close, while "confirm" calls onConfirm.
 */
import { CommonDialogView } from '@/core/common/CommonDialogView';
import { Layout } from '@/engine';
import { Dim, GoldButton, GreenButton, Note } from '@/theme';
import { FirstFrame } from './FirstFrame';

/** The frame that shows other screens: `CommonDialogView` fills it. */
export function DialogBoard({ name }: { name: string }) {
  // The two buttons with their gap take 180 + 76 + 180 = 436 of the board's 560.
  return (
    <node name={name} size="full">
      <CommonDialogView />
      <Dim name="gray_bg" />
      <FirstFrame
        size={[560, 280]}
        title="#5197#"
        onClose="close"
        middle={
          <>
            <Note name="sub_title" />
            <node name="body" />
          </>
        }
        foot={
          <node name="layout" size={[0, 58]}>
            <Layout type="horizontal" fits spacing={76} />
            <GreenButton name="cancel" text="#9#" size={[180, 58]} click="close" />
            <GoldButton name="confirm" text="#8#" size={[180, 58]} click="onConfirm" />
          </node>
        }
      />
    </node>
  );
}

/*
 * Lays out the sheet for writing a letter: two single-line boxes for the addressee and the title,
 * a larger box for the text, and buttons to cancel or send. ReplyView sits on the root beside the
 * frame.
 */
import { EditBox } from '@/engine';
import { ReplyView } from '@/modules/mail/ReplyView';
import { DialogFrame, Dim, GoldButton, GreenButton, INK, InputBox, Note, Paper } from '@/theme';

/**
 * Both single-line boxes use this, so their edges line up.
 */
const FIELD = [470, 46] as const;

/**
 * The limits differ by box: 12 for the name, 15 for the title and 200 for the text. The buttons
 * are given names but no click handler in this layout.
 */
export default (
  <node name="reply_ui" size="full">
    <ReplyView />
    <Dim />
    <DialogFrame name="sheet" size={[720, 590]} title="#987#" titleName="name" close="btn_exit">
      <Note name="player" text="#984#" size={22} align="right" x={-214} y={206} />
      <InputBox name="role_name" size={FIELD} maxLength={12} x={66} y={206} />
      <Note name="title" text="#986#" size={22} align="right" x={-214} y={146} />
      <InputBox name="title_val" size={FIELD} maxLength={15} x={66} y={146} />
      <Paper size={[632, 268]} y={-24}>
        <node name="content" size={[600, 240]}>
          <EditBox
            kind="lines"
            maxLength={200}
            fontSize={22}
            textColor={INK.paper}
            placeholderColor={0x5c4630}
            placeholder="#mail.writing.hint#"
          />
        </node>
      </Paper>
      <GreenButton name="btn_cancel" text="#993#" size={[180, 58]} x={-120} y={-222} />
      <GoldButton name="btn_send" text="#992#" size={[180, 58]} x={120} y={-222} />
    </DialogFrame>
  </node>
);

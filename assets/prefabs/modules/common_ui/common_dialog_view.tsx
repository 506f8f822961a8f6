/*
 * Gives the shared dialog board its node name and adds nothing else.
 */
import { DialogBoard } from '@/core/common/DialogBoard';

export default <DialogBoard name="common_dialog_view" />;

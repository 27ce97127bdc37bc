import type { Notice } from '@/navigation/routes';
import { useTimeline } from '@/ui/motion/timeline';
import { NoticeFrame } from './NoticeFrame';
import { closeEntrance, rise } from './noticeMotion';
import { PictureFan } from './PictureFan';
import { NoticeName, NoticeText, NoticeTitle } from './parts';

export function NewShowcaseNoticeView({ notice: { title, description, showcase } }: { notice: Notice }) {
  const { styles: moving } = useTimeline(entrance);
  return (
    <NoticeFrame closeStyle={moving.close}>
      <NoticeTitle text={title} style={moving.texts} />
      <NoticeText text={description} style={moving.texts} />
      <PictureFan images={showcase?.images ?? []} />
      <NoticeName text={showcase?.title} />
    </NoticeFrame>
  );
}

const entrance = { close: closeEntrance, texts: rise(320, 320, 18) };

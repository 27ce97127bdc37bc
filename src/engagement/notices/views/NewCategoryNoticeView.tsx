import type { Notice } from '@/navigation/routes';
import { useTimeline } from '@/ui/motion/timeline';
import { NoticeFrame } from './NoticeFrame';
import { closeEntrance, grow, rise } from './noticeMotion';
import { NoticeName, NoticePicture, NoticeText, NoticeTitle } from './parts';

export function NewCategoryNoticeView({ notice: { title, description, category } }: { notice: Notice }) {
  const { styles: moving } = useTimeline(entrance);
  return (
    <NoticeFrame closeStyle={moving.close}>
      <NoticeTitle text={title} style={moving.texts} />
      <NoticeText text={description} style={moving.texts} />
      <NoticePicture uri={category?.image} style={moving.picture} />
      <NoticeName text={category?.name} style={moving.name} />
    </NoticeFrame>
  );
}

const entrance = {
  close: closeEntrance,
  texts: rise(320, 320, 18),
  picture: grow(440, 360),
  name: rise(540, 280, 16),
};

export interface PhotoViewerProps {
  photos: string[];
  initialPage: number;
  /** Called with the position of the photo that a swipe ends on. */
  onPageSelected: (page: number) => void;
}

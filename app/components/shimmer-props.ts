export interface ShimmerProps {
  /** The colour of the band's middle, and below it that of its ends. */
  color: string;
  edgeColor: string;
  /** The width of the parent, over which the band runs. */
  width: number;
  /** Seconds for one run. */
  speed: number;
}

export interface ShimmerProps {
  /** Of the band's middle and of its ends. */
  color: string;
  edgeColor: string;
  /** How far the band runs. */
  width: number;
  /** Seconds for one run. */
  speed: number;
}

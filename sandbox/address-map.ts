import { cities } from './data/countries';

/** Where the sample areas lie, by their English names. */
const positions: Record<string, [lat: number, lng: number]> = {
  Dasman: [29.3885, 47.9985],
  Kaifan: [29.337, 47.9586],
  Qortuba: [29.3137, 47.9856],
  Sharq: [29.3776, 47.9878],
  Surra: [29.3136, 48.0086],
  Yarmouk: [29.312, 47.969],
  Bayan: [29.3026, 48.0478],
  Jabriya: [29.3191, 48.0267],
  Mishref: [29.2759, 48.0664],
  Rumaithiya: [29.3134, 48.0744],
  Salmiya: [29.3339, 48.0762],
  Ishbiliya: [29.2714, 47.9378],
  Khaitan: [29.2834, 47.9736],
  Omariya: [29.2974, 47.9536],
  Fahaheel: [29.0825, 48.1303],
  Mahboula: [29.145, 48.125],
  Mangaf: [29.0964, 48.1327],
  Naeem: [29.3306, 47.6869],
  'Saad Al Abdullah': [29.3133, 47.7197],
  'Al Malqa': [24.8113, 46.6056],
  'Al Olaya': [24.6953, 46.6809],
  'Al Yasmin': [24.8293, 46.6448],
  'Al Hamra': [21.5262, 39.1655],
  'Al Rawdah': [21.5629, 39.1631],
  'Al Faisaliyah': [26.3973, 50.0673],
  'Al Shati': [26.47, 50.12],
  Andheri: [19.1197, 72.8468],
  Bandra: [19.0596, 72.8295],
  Indiranagar: [12.9784, 77.6408],
  Jayanagar: [12.9308, 77.5838],
  'Hauz Khas': [28.5494, 77.2001],
  Saket: [28.5244, 77.2066],
};

export const areasOnMap = cities.flatMap(({ areas, ...city }) =>
  areas.map(({ id, nameI18n }) => {
    const [lat, lng] = positions[nameI18n.en];
    return { id, nameI18n, city, lat, lng };
  }),
);
export type AreaOnMap = (typeof areasOnMap)[number];

/** The sides of a block, and the distance of the streets inside it, in degrees. */
export const blockSize = 0.004;
export const streetDistance = 0.001;

/** How far from an area's middle there still are houses. */
const reach = 0.03;

/** The number of the block that a point lies in. */
export const blockAt = (lat: number, lng: number) =>
  1 + ((Math.floor(lat / blockSize) * 5 + Math.floor(lng / blockSize)) % 12);

/** The address of a point on the map; nothing in the desert and at sea. */
export function addressAt(lat: number, lng: number) {
  const distance = (area: AreaOnMap) => Math.hypot(area.lat - lat, area.lng - lng);
  const area = areasOnMap.reduce((near, other) => (distance(other) < distance(near) ? other : near));
  if (!(distance(area) < reach)) return undefined;
  return {
    area,
    block: blockAt(lat, lng),
    street: 1 + (Math.floor(lat / streetDistance) % 40),
    building: 1 + (Math.floor(lng / (streetDistance / 4)) % 60),
  };
}

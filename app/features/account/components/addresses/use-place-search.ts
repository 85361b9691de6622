import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { itemsOf } from '#/core/base/items-of';
import { flashFailure } from '#/core/explain-failure';
import { recordAnswer } from '#/core/http/response';
import { marketSelector } from '#/core/preference/preference-selectors';
import { placeLocationService, searchPlacesService, type PlacePrediction } from '#/core/services/maps';
import type { MapPoint } from '#/features/account/state/address-map-slice';

const typingPause = 300;
const newSession = () => `${Date.now().toString(36)}${Math.random().toString(36).slice(2)}`;

/** Places of the selected country whose names begin as typed, and where each of them lies. */
export function usePlaceSearch() {
  const country = useSelector(marketSelector);
  const [text, setText] = useState('');
  const [places, setPlaces] = useState<PlacePrediction[]>([]);
  /** The searches that lead to one pick count as one. */
  const session = useRef(newSession());

  useEffect(() => {
    if (!text.trim()) return;
    let isLatest = true;
    const search = async () => {
      const sessionToken = session.current;
      const answer = recordAnswer(await searchPlacesService({ text, country, sessionToken }));
      if (!isLatest) return;
      flashFailure(answer);
      const suggestions = answer.ok ? itemsOf(answer.data.suggestions) : [];
      setPlaces(suggestions.flatMap(({ placePrediction }) => placePrediction ?? []));
    };
    const timer = setTimeout(() => void search(), typingPause);
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [text, country]);

  return {
    places: text.trim() ? places : [],
    search: setText,
    /** Nothing where the place has no position, of which the user is told. */
    async locate({ placeId }: PlacePrediction): Promise<MapPoint | undefined> {
      const answer = recordAnswer(await placeLocationService(placeId, session.current));
      session.current = newSession();
      const location = answer.ok ? answer.data.location : undefined;
      if (location) return { lat: location.latitude, lng: location.longitude };
      flashFailure(answer.ok ? { ok: false, status: answer.status } : answer);
    },
  };
}

/*
 * Presents a single item as a larger card that zooms in, and opens it through `onPress` wherever
 * it is pressed; "Ouvrir →" is only text.
 */
import { EdgedCard } from '@/kits/match/EdgedCard';
import { MatchText } from '@/kits/match/MatchText';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { formatCalendarDate, type SeasonCalendarItem } from '@/services/seasonCalendar';
import { withCity } from './calendarItems';

/**
 * The date takes the subtitle's place before the city, as in "sam. 4 avr., 18:30 · Bron"; with an
 * empty city the date stands alone.
 */
export const MatchNextUpCard = ({ item, onPress }: { item: SeasonCalendarItem; onPress: () => void }) => (
  <AnimatedEntrance kind="zoom">
    <EdgedCard onPress={onPress}>
      <MatchText variant="eyebrow" accent>
        Prochain rendez-vous
      </MatchText>
      <MatchText variant="title" numberOfLines={2}>
        {item.title}
      </MatchText>
      <MatchText variant="caption" muted>
        {withCity(formatCalendarDate(item.starts_at), item.city)}
      </MatchText>
      <MatchText variant="caption" accent style={{ fontWeight: '800' }}>
        Ouvrir →
      </MatchText>
    </EdgedCard>
  </AnimatedEntrance>
);

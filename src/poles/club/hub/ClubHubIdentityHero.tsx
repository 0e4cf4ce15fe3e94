/*
 * Shows the club's identity, centred: status pills, crest, name and up to two lines of detail. It
 * holds no state, and both versions of the hub use it, with or without a club.
 */
import { StyleSheet, View } from 'react-native';
import { ClubCrest } from '@/kits/club/components/ClubCrest';
import { ClubStatusPill, type ClubStatusTone } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';

/**
 * The optional lines and handlers may be left out, as they are for an account without a club.
 */
interface Props {
  clubName: string;
  locationLine?: string;
  metaLine?: string;
  verified: boolean;
  statusLabel: string;
  statusTone: ClubStatusTone;
  onPressCrest?: () => void;
  crestUploading?: boolean;
}

/**
 * Detail lines that are undefined or empty are filtered out, so they leave no gap. A line's text
 * is also its key, so the two must differ.
 */
export const ClubHubIdentityHero = (props: Props) => (
  <View style={styles.box}>
    <View style={styles.pills}>
      <ClubStatusPill label={props.statusLabel} tone={props.statusTone} />
      <ClubStatusPill label={props.verified ? 'Vérifié' : 'Non vérifié'} tone={props.verified ? 'ok' : 'warn'} />
    </View>
    <ClubCrest
      clubName={props.clubName}
      size={96}
      shape="square"
      onPress={props.onPressCrest}
      uploading={props.crestUploading}
    />
    <ClubText variant="label" muted style={styles.kicker}>
      Identité club
    </ClubText>
    <ClubText variant="h1" accessibilityRole="header" numberOfLines={2} style={styles.centred}>
      {props.clubName}
    </ClubText>
    {[props.locationLine, props.metaLine].filter(Boolean).map(line => (
      <ClubText key={line} muted numberOfLines={2} style={styles.centred}>
        {line}
      </ClubText>
    ))}
  </View>
);

/**
 * The pills alone leave the centred axis: alignSelf holds them at the start, and they wrap when a
 * narrow screen can't fit both.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: clubSpace.xs },
  pills: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'flex-start', gap: clubSpace.sm },
  kicker: { marginTop: clubSpace.md },
  centred: { textAlign: 'center' },
});

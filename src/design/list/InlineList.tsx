import { StyleSheet, View } from 'react-native';
import { ReadFailedBanner } from '../ReadFailedBanner';
import { LineContent, type ListContent, layOut, NextPage } from './listParts';
import { FOOTER_INDEX, HEADER_INDEX, ShieldedCell, TapShield } from './tapShield';

/**
 * The states and the tap shield of `List`, inside a page that scrolls already. It renders every row and has no pull, so
 * it is for lists with a natural bound, such as a squad.
 */
export function InlineList<Row>(props: ListContent<Row>) {
  const { source, header, footer } = props;
  const { flags, lines, keys, columns, gap } = layOut(props);
  return (
    <TapShield keys={keys}>
      <View style={{ gap }}>
        {Boolean(header || flags.error) && (
          <ShieldedCell index={HEADER_INDEX} style={{ gap }}>
            {header}
            <ReadFailedBanner error={flags.error} onRetry={flags.refresh} style={styles.banner} />
          </ShieldedCell>
        )}
        {lines.map((line, index) => (
          <ShieldedCell key={line.key} index={index}>
            <LineContent line={line} columns={columns} gap={gap} />
          </ShieldedCell>
        ))}
        {Boolean(footer || source.more) && (
          <ShieldedCell index={FOOTER_INDEX} style={{ gap }}>
            <NextPage more={source.more} />
            {footer}
          </ShieldedCell>
        )}
      </View>
    </TapShield>
  );
}

const styles = StyleSheet.create({ banner: { marginBottom: 0 } });

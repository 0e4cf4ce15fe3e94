/**
 * A list and the record that is chosen in it. In a wide window the record stands beside the list, in a narrow one it
 * covers the list.
 *
 *   <ListBesideDetail detail={id && <RideScreen key={id} … />} onBack={close} empty={<ListEmptyPanel … />}>
 *     <List … />
 *   </ListBesideDetail>
 *
 * Give each record's screen a `key`: what somebody has typed there then outlives a look at another record.
 */
import { createContext, type PropsWithChildren, type ReactElement, type ReactNode, useContext, useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type TypedArea, TypedAreaContext, useLeave } from '@/core/typedArea';
import { ShownRecordContext } from '@/design/list/ShownRecord';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { useThemeColors } from '@/design/useThemedScreen';
import { getMotionPreset } from '@/motion/presets';
import { CachedLayers } from './CachedLayers';
import { ScreenStack } from './ScreenStack';

/** Leaves a readable detail beside a shell's sidebar and the list. */
const WIDE = 1100;
const LIST_WIDTH = 400;

const InHalf = createContext(false);

/** For a list: whether one of its records is open beside it. */
export const useIsShownBeside = (): boolean => useContext(ShownRecordContext) !== undefined;

/** Whether the component stands in a list that has a detail beside it, or in that detail. */
export const useIsInHalf = (): boolean => useContext(InHalf);

/** Whether a list has room for its detail. One that stands in half of the window already has none. */
export function useHasRoomBeside(): boolean {
  const isInHalf = useIsInHalf();
  return useWindowDimensions().width >= WIDE && !isInHalf;
}

interface Props {
  /** What was chosen in the list. */
  detail: ReactElement | undefined;
  /** Closes it. */
  onBack: () => void;
  /** In its place in a wide window, while nothing is chosen. Without it, the list then has all the room. */
  empty?: ReactNode;
  /** The list. */
  children: ReactNode;
}

const NONE: readonly string[] = [];

/** A layer that is left keeps its texts. A control that closes the record drops them, so it asks first. */
function ClosedBy({ leave, children }: PropsWithChildren<Pick<TypedArea, 'leave'>>) {
  const layer = useContext(TypedAreaContext);
  const area = useMemo(() => layer && { ...layer, leave }, [layer, leave]);
  return <TypedAreaContext value={area}>{children}</TypedAreaContext>;
}

function Records({ isWide, detail }: { isWide: boolean; detail: ReactElement }) {
  const leave = useLeave();
  return (
    <CachedLayers
      fill
      keepsOnlyTexts
      activeKey={String(detail.key)}
      keptKeys={isWide ? undefined : NONE}
      preset={getMotionPreset('tab')}
    >
      <ClosedBy leave={leave}>{detail}</ClosedBy>
    </CachedLayers>
  );
}

export function ListBesideDetail({ detail, onBack, empty, children }: Props) {
  const isWide = useHasRoomBeside();
  const { border } = useThemeColors();
  const isInHalf = useIsInHalf();
  const isHalved = isWide && Boolean(detail || empty);
  const layers = detail && (
    <InHalf value={isWide || isInHalf}>
      <ShownRecordContext value={undefined}>
        <Records isWide={isWide} detail={detail} />
      </ShownRecordContext>
    </InHalf>
  );
  return (
    <View style={[styles.frame, isHalved && styles.column]}>
      <ScreenStack
        pushed={layers}
        onBack={onBack}
        variant={isWide ? 'fade' : undefined}
        besideWidth={isWide ? LIST_WIDTH : undefined}
      >
        <View style={styles.row}>
          <View style={isHalved ? [styles.list, { borderColor: border }] : styles.fill}>
            <InHalf value={isHalved || isInHalf}>
              <ShownRecordContext value={isWide && detail ? String(detail.key) : undefined}>
                {children}
              </ShownRecordContext>
            </InHalf>
          </View>
          {isHalved && <View style={styles.middle}>{!detail && empty}</View>}
        </View>
      </ScreenStack>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignSelf: 'center', width: '100%' },
  // As wide as any other page, whose texts keep their own margins.
  column: { maxWidth: PAGE_COLUMN.maxWidth },
  row: { flex: 1, flexDirection: 'row' },
  fill: { flex: 1, minWidth: 0 },
  list: { width: LIST_WIDTH, borderRightWidth: StyleSheet.hairlineWidth },
  middle: { flex: 1, justifyContent: 'center', minWidth: 0 },
});

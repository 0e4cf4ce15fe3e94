/*
 * Lists the documents of one application and takes new links for it. The list starts from what the
 * application holds and grows locally with add; nothing leaves the sheet until save, which hands
 * onSave only the new entries. Save also takes in a link that is filled in but not yet added, by
 * way of the same add and its checks. The sheet closes once the documents are stored, and stays
 * open with everything in it when that fails.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { RecruitmentApplication, SharedDocument } from '@/core/records/recruitment';
import { stampedId } from '@/core/stampedId';
import { now } from '@/core/time';
import { useCommand } from '@/core/useCommand';
import { Field } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { FieldScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { openWebPage } from '@/features/activity/openStored';
import { PressableSpring } from '@/motion/PressableSpring';
import { showMessage } from '@/platform/dialog';

const TITLE = 'Coffre documents';

interface Props {
  application: RecruitmentApplication;
  uploaderUid: string;
  onClose: () => void;
  /** Gets those that were added; rejects when they couldn't be stored. */
  onSave: (documents: readonly SharedDocument[]) => Promise<void>;
}

/**
 * Expects a link that is already trimmed. The form is checked before the duplicates, so an empty
 * field gets the message about the link.
 */
function problemOfLink(link: string, documents: readonly SharedDocument[]): string | undefined {
  if (!/^https?:\/\/\S+$/i.test(link)) return 'Utilisez un lien https vers le document.';
  return documents.some(({ url }) => url === link) ? 'Ce document est déjà dans la liste.' : undefined;
}

/** The links that go with an application. Added ones are kept only once they are saved. */
export function ApplicationDocsSheet({ application, uploaderUid, onClose, onSave }: Props) {
  const { surface, border } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  // Read once, when the sheet opens; a later change to the application doesn't replace what has
  // been added here.
  const [documents, setDocuments] = useState<readonly SharedDocument[]>(application.shared_documents ?? []);
  const [label, setLabel] = useState('');
  // Starts with the CV link from the application, so that sharing it takes a single press.
  const [url, setUrl] = useState(application.cv_pdf_url);
  const link = url.trim();
  // Worked out anew on each render against the current list, which is how a link just added
  // becomes a duplicate.
  const errors = useFieldErrors({ url: problemOfLink(link, documents) });
  // Two commands, so that opening a document doesn't put the save button into its loading state.
  const saving = useCommand();
  const opening = useCommand();

  /** Returns the new list, or undefined when the link is refused. */
  function add(): readonly SharedDocument[] | undefined {
    if (!errors.check()) return undefined;
    const added = { id: stampedId('doc'), label: label.trim() || 'Document', url: link, kind: 'other' };
    // Returned as well as set, because the state changes only with the next render and save needs
    // the longer list at once.
    const all = [...documents, { ...added, uploaded_by: uploaderUid, created_at: now() }];
    setDocuments(all);
    // The link stays in its field, so pressing "Ajouter" again straight away is refused as a
    // duplicate.
    setLabel('');
    return all;
  }

  function save() {
    // True when the link alone asks for nothing new: it is empty, it is the CV link the field
    // began with, or it is already listed. After adding a CV the label is empty and its link is
    // listed, so saving takes the list as it stands. A typed label overrides this: "Plan" with no
    // link goes to add and is refused.
    const isOffered = link === '' || link === application.cv_pdf_url || documents.some(each => each.url === link);
    // Whoever fills in a document and saves means that one too.
    const all = label.trim() || !isOffered ? add() : documents;
    // The link was refused and its field now says why, so nothing is saved, not even the documents
    // added before it.
    if (!all) return;
    if (all.some(({ kind }) => kind === 'medical'))
      return void showMessage(
        'Document médical interdit',
        'Les documents médicaux ne peuvent pas être partagés via le Mercato.',
      );
    void saving.run('Enregistrement impossible.', async () => {
      // With no shared documents yet the set is empty and the whole list counts as new. With a and
      // b stored and a, b and c listed, only c is handed over.
      const stored = new Set(application.shared_documents?.map(({ id }) => id));
      // A rejection here skips onClose. The new entries are still in the list, so pressing save
      // again sends them with the same ids.
      await onSave(all.filter(({ id }) => !stored.has(id)));
      onClose();
    });
  }

  return (
    <AnimatedModalShell visible variant="compact" handleOnly accessibilityLabel={TITLE} onClose={onClose}>
      <FieldScroll contentContainerStyle={[PAGE_COLUMN, styles.body, { paddingBottom: Math.max(bottom, spacing.lg) }]}>
        <View>
          <KorvelText variant="title" accessibilityRole="header">
            {TITLE}
          </KorvelText>
          <KorvelText muted>Partage sécurisé lié à la candidature</KorvelText>
        </View>
        {documents.length === 0 && <KorvelText muted>Aucun document partagé pour l’instant.</KorvelText>}
        {documents.map(({ id, label: name, url: address }) => (
          <PressableSpring
            key={id}
            accessibilityRole="link"
            onPress={() => void opening.run({}, () => openWebPage(address))}
            style={[styles.document, { backgroundColor: surface, borderColor: border }]}
          >
            <KorvelText variant="section" numberOfLines={1}>
              {name}
            </KorvelText>
            <KorvelText variant="caption" numberOfLines={1}>
              {address}
            </KorvelText>
          </PressableSpring>
        ))}
        <Field label="Libellé" placeholder="Libellé (licence, CV…)" value={label} onChangeText={setLabel} />
        <Field
          label="Lien"
          placeholder="https://…"
          kind="url"
          value={url}
          onChangeText={setUrl}
          {...errors.at('url')}
        />
        <KorvelButton variant="ghost" icon="add" label="Ajouter" onPress={add} />
        <KorvelButton label="Enregistrer" loading={saving.isBusy} onPress={save} />
      </FieldScroll>
    </AnimatedModalShell>
  );
}

const styles = StyleSheet.create({
  body: { gap: spacing.md, paddingTop: spacing.lg },
  document: { gap: 2, padding: spacing.md, borderWidth: 1, borderRadius: radius.md },
});

/*
 * Shows the dialogs, snackbars, text skeletons and alerts of morvel-ui, with the dialogs and
 * snackbars behind buttons. Opener owns the open flag and hands it, with the function that clears
 * it, to a render function, and Section spreads that pair into the component on show. So no dialog
 * or snackbar is open at first, and openers share no state with one another. Skeletons and alerts
 * need no flag and are drawn straight onto the page.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import {
  Alert,
  Button,
  CampaignModal,
  ConfirmationModal,
  Image,
  InfoModal,
  InformationModal,
  Modal,
  SkeletonText,
  Snackbar,
} from 'morvel-ui';
import { type ReactNode, useState } from 'react';
import { Example } from '../Example';
import { picture } from '../pictures';
import { localize, longText, longWord } from '../texts';

/**
 * The two props an Opener passes down. Their names are those the dialogs and snackbars below
 * receive, so spreading the object is enough to control one of them; rename a member and those
 * spreads no longer fit.
 */
interface Opened {
  open: boolean;
  /**
   * Clears the flag and does nothing else. It takes no arguments, so it can also serve directly as
   * a click handler, as the buttons inside some of the dialogs do.
   */
  onClose: () => void;
}

/** A button that opens something. */
function Opener({ label, children }: { label: string; children: (opened: Opened) => ReactNode }) {
  // Each Opener has a flag of its own, which lets one sit inside another: the upper dialog's
  // Opener is given to the lower dialog as its buttons, and closing the upper one leaves the lower
  // flag true. The render function runs on every render, also while the flag is false, so the
  // dialog's element is there from the start and only its open prop changes.
  const [open, setOpen] = useState(false);
  return (
    <>
      <Button variant="outlined" onClick={() => setOpen(true)}>
        {label}
      </Button>
      {children({ open, onClose: () => setOpen(false) })}
    </>
  );
}

/**
 * The labels down to question are looked up once, when the module loads, and not again on a
 * render.
 */
const buy = localize('購入する', 'Buy');
const cancel = localize('キャンセル', 'Cancel');
const question = localize('300ポイントで1回引きますか？', 'Draw once for 300 points?');
/**
 * Variants for the skeleton comparison, where the left column decides how to draw the name. 'h3'
 * and 'h4' fail the length test (2 is not above 2), the body ones and 'caption' are excluded by
 * name, so these five go through Typography. 'large', 'medium' and 'small' pass and appear as
 * plain text. A new variant longer than two letters also ends up as plain text unless the
 * condition is extended.
 */
const lines = ['large', 'medium', 'small', 'h3', 'h4', 'body1', 'body2', 'caption'] as const;

/**
 * The long InformationModal gives its button no handler, so it closes only through what the modal
 * itself does with onClose. ConfirmationModal gets onClose twice over, from the spread and as the
 * click handler of both its buttons. The snackbars turn autoHide off so that they stay up to be
 * looked at; the last one leaves the prop out to show the default.
 */
export function Section() {
  return (
    <>
      <Example title="InformationModal">
        <Opener label="InformationModal">
          {(opened) => (
            <InformationModal
              {...opened}
              title={localize('ガチャを引く', 'Draw the gacha')}
              content={question}
              buttons={
                <Button size="large" sx={{ minWidth: 212 }} onClick={opened.onClose}>
                  {buy}
                </Button>
              }
              cancelText={cancel}
            />
          )}
        </Opener>
        <Opener label="InformationModal, long">
          {(opened) => (
            <InformationModal
              {...opened}
              title={longWord}
              content={`${longText}\n\n`.repeat(6)}
              buttons={[
                <Button key="buy" size="large" sx={{ minWidth: 212 }}>
                  {buy}
                </Button>,
              ]}
              cancelText={cancel}
            />
          )}
        </Opener>
        <Opener label="InformationModal over another">
          {(opened) => (
            <InformationModal
              {...opened}
              title={localize('下のダイアログ', 'The lower dialog')}
              buttons={
                <Opener label={localize('もう一つ', 'Another')}>
                  {(upper) => (
                    <InformationModal {...upper} title={localize('上のダイアログ', 'The upper dialog')} cancelText={cancel} />
                  )}
                </Opener>
              }
            />
          )}
        </Opener>
      </Example>
      <Example title="InfoModal, CampaignModal, ConfirmationModal, Modal">
        <Opener label="InfoModal, info">
          {(opened) => <InfoModal {...opened} title={localize('レアリティ', 'Rarity')} content={longText} />}
        </Opener>
        <Opener label="InfoModal, help">
          {(opened) => <InfoModal {...opened} type="help" title={localize('ヘルプ', 'Help')} content={longText} />}
        </Opener>
        {(['square', 'rectangle'] as const).map((type) => (
          <Opener key={type} label={`CampaignModal, ${type}`}>
            {(opened) => (
              <CampaignModal
                {...opened}
                type={type}
                banner={<Image src={picture(280, 350)} style={{ width: '100%', height: '100%', objectFit: 'cover' }} />}
                content={localize('ほかのファンと交換してみましょう', 'Trade with other fans')}
                ok={{ title: localize('はじめる', 'Start') }}
                cancel={{ title: cancel }}
              />
            )}
          </Opener>
        ))}
        <Opener label="ConfirmationModal">
          {(opened) => (
            <ConfirmationModal
              {...opened}
              title={localize('削除しますか？', 'Delete this?')}
              content={longText}
              buttons={{
                ok: { children: localize('削除する', 'Delete'), onClick: opened.onClose },
                cancel: { children: cancel, onClick: opened.onClose },
              }}
            />
          )}
        </Opener>
        <Opener label="Modal">
          {(opened) => (
            <Modal {...opened} aria-label={localize('お知らせ', 'News')}>
              <Typography sx={{ pt: 5 }}>{localize('枠と閉じるボタンつき', 'With a frame and a close button')}</Typography>
            </Modal>
          )}
        </Opener>
      </Example>
      <Example title="Snackbar">
        {(['default', 'success', 'info', 'warning', 'error'] as const).map((severity) => (
          <Opener key={severity} label={`Snackbar, ${severity}`}>
            {(opened) => (
              <Snackbar {...opened} severity={severity} autoHide={false} message={localize('保存しました', 'Saved')} />
            )}
          </Opener>
        ))}
        <Opener label="Snackbar, long and with an action">
          {(opened) => (
            <Snackbar
              {...opened}
              severity="error"
              autoHide={false}
              message={longText}
              action={
                <Button variant="text" color="inherit" onClick={opened.onClose}>
                  {localize('再試行', 'Retry')}
                </Button>
              }
            />
          )}
        </Opener>
        <Opener label="Snackbar, hides itself">
          {(opened) => <Snackbar {...opened} message={localize('コピーしました', 'Copied')} />}
        </Opener>
      </Example>
      <Example title="SkeletonText beside its text" stacked>
        {lines.map((variant) => (
          <Box key={variant} sx={{ display: 'flex', gap: 4, bgcolor: 'grey.50' }}>
            <Box sx={{ flex: 1 }}>
              {variant.length > 2 && !variant.startsWith('body') && variant !== 'caption' ? (
                variant
              ) : (
                <Typography variant={variant as 'h3'} component="p">
                  {variant}
                </Typography>
              )}
            </Box>
            <Box sx={{ flex: 2 }}>
              <SkeletonText variant={variant} width="75%" />
            </Box>
          </Box>
        ))}
      </Example>
      <Example title="SkeletonText, several lines" stacked>
        <SkeletonText variant="medium" numberOfLine={3} lastWidth="50%" />
      </Example>
      <Example title="Alert" stacked>
        <Alert message={longText} buttons={[<Button key="ok">{localize('確認', 'OK')}</Button>]} />
        <Alert severity="error" message={longWord} />
      </Example>
    </>
  );
}

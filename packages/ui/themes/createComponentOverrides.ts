import type { Components, CSSObject, Theme } from '@mui/material/styles';
import type { FocusEvent } from 'react';
import { bottomInset } from './bottomInset';
import { landscapePhone } from './landscapePhone';
import { RouterLinkAdapter } from './RouterLinkAdapter';
import { resolveColor } from './resolveColor';
import { skeletonVariants } from './skeletonVariants';

type Overrides = Components<Omit<Theme, 'components'>>;

/** The column that the application keeps to on wide screens. */
const column: CSSObject = { width: '100%', maxWidth: 600, marginLeft: 'auto', marginRight: 'auto' };

const box = (size: number, icon: number): CSSObject => ({
  width: size,
  height: size,
  fontSize: icon,
  '& svg': { fontSize: icon },
});

/** Centres menus on a landscape phone, whose page is rotated: MUI positions them by the window's size, which isn't the page's. */
const centered: CSSObject = {
  [`@media ${landscapePhone}`]: {
    // Overrides the position that MUI sets on the element itself.
    inset: '0 !important',
    width: 'fit-content',
    height: 'fit-content',
    margin: 'auto',
    overflow: 'auto',
  },
};

// Themes are also made where there is no `navigator`.
const isAndroid = /Android/i.test(globalThis.navigator?.userAgent ?? '');

/** Scrolls a focused control fully into view. In a horizontally scrolling row, browsers stop as soon as its edge is visible. */
const showWhole = ({ currentTarget }: FocusEvent) => currentTarget.scrollIntoView?.({ block: 'nearest', inline: 'nearest' });

/** Default props and styles of MUI's components. Only the shadows are taken from `theme`; colours come from the current theme. */
export function createComponentOverrides({ shadows }: Pick<Theme, 'shadows'>): Overrides {
  return {
    MuiPaper: {
      defaultProps: { elevation: 2 },
      styleOverrides: {
        root: ({ theme, ownerState }) => ({
          backgroundColor: theme.palette.grey[50],
          ...(ownerState.variant === 'outlined'
            ? { backgroundColor: 'transparent', border: `solid 1px ${theme.palette.grey[200]}` }
            : // An empty shadow would let the surface inherit that of the surface around it.
              { boxShadow: shadows[ownerState.elevation ?? 2] || 'none' }),
        }),
      },
    },
    // Without a label, screen readers don't announce the spinner.
    MuiCircularProgress: { defaultProps: { 'aria-label': 'loading' } },
    MuiLink: { defaultProps: { underline: 'none', component: RouterLinkAdapter } },
    MuiButtonBase: { defaultProps: { LinkComponent: RouterLinkAdapter, onFocusVisible: showWhole } },
    MuiButton: {
      defaultProps: { variant: 'contained' },
      styleOverrides: {
        root: ({ theme, ownerState }) => ({
          maxWidth: '100%',
          borderRadius: 34,
          overflowWrap: 'anywhere',
          ...(ownerState.variant === 'contained' && ownerState.color === 'primary' && { color: theme.palette.white }),
          ...(ownerState.variant === 'outlined' && {
            color: theme.palette.text.primary,
            borderColor: theme.palette.grey[300],
          }),
          // In dark mode MUI's own background is as light as the text.
          ...(ownerState.color === 'inherit' && { '--variant-containedBg': theme.palette.grey[100] }),
          ...(ownerState.size === 'medium' && { height: 'auto' }),
          ...(ownerState.size === 'large' && { minHeight: 44 }),
          '&.Mui-disabled': { backgroundColor: theme.palette.grey[100] },
        }),
        // The colour of disabled text would be too faint to be seen.
        loadingIndicator: ({ theme }) => ({ color: theme.palette.text.secondary }),
        endIcon: { '& > *:nth-of-type(1)': { fontSize: 12 } },
      },
    },
    MuiList: { styleOverrides: { root: { padding: 0 } } },
    MuiDivider: {
      styleOverrides: {
        root: ({ theme: { palette } }) => ({
          borderColor: palette.grey[100],
          // A divider with a text in it draws its lines with these.
          '&::before, &::after': { borderColor: palette.grey[100] },
        }),
      },
    },
    MuiListItemIcon: { styleOverrides: { root: { minWidth: 16, color: 'inherit' } } },
    MuiRadio: {
      defaultProps: { size: 'small' },
      styleOverrides: { root: { width: 40, height: 40, '& svg': { fontSize: 20, color: 'inherit' } } },
    },
    // The default colour of icons would hide whether the box is checked.
    MuiCheckbox: { styleOverrides: { root: { '& svg': { color: 'inherit' } } } },
    MuiTextField: { defaultProps: { color: 'secondary' } },
    MuiOutlinedInput: {
      styleOverrides: {
        root: ({ ownerState }) => ownerState.multiline && { padding: 0 },
        // Set on the element itself, so that fields and screens can override it.
        input: ({ theme }) => ({ padding: theme.spacing(3, 4) }),
      },
    },
    // Centred in an empty field, on the border of a filled one.
    MuiInputLabel: { styleOverrides: { root: { top: -4 }, shrink: { top: 0 } } },
    MuiFormControl: {
      defaultProps: { color: 'secondary' },
      styleOverrides: { root: { minWidth: 200, minHeight: 56 } },
    },
    MuiFormHelperText: {
      styleOverrides: { root: { margin: 0, padding: '4px 4px 0' } },
    },
    MuiListItemButton: { defaultProps: { component: RouterLinkAdapter } },
    MuiIconButton: {
      defaultProps: { color: 'inherit' },
      variants: [
        { props: { size: 'xSmall' }, style: { ...box(28, 18), padding: 5 } },
        { props: { size: 'small' }, style: box(30, 20) },
        { props: { size: 'medium' }, style: box(44, 24) },
        { props: { size: 'large' }, style: box(52, 28) },
        { props: { size: 'xLarge' }, style: box(64, 35) },
      ],
    },
    MuiSvgIcon: {
      defaultProps: { fontSize: 'medium', color: 'default' },
      styleOverrides: { root: ({ theme, ownerState }) => ({ color: resolveColor(theme.palette, ownerState.color) }) },
      variants: [
        {
          props: { color: 'default' },
          style: ({ theme }) => ({ color: theme.palette.grey[theme.palette.mode === 'dark' ? 700 : 600] }),
        },
        { props: { fontSize: 'xSmall' }, style: { fontSize: 12 } },
        { props: { fontSize: 'small' }, style: { fontSize: 20 } },
        { props: { fontSize: 'medium' }, style: { fontSize: 24 } },
        { props: { fontSize: 'large' }, style: { fontSize: 35 } },
        { props: { fontSize: 'xLarge' }, style: { fontSize: 40 } },
      ],
    },
    MuiTypography: {
      defaultProps: { color: 'textPrimary' },
      styleOverrides: {
        root: ({ theme, ownerState }) => ({
          whiteSpace: 'pre-wrap',
          color: resolveColor(theme.palette, ownerState.color),
        }),
        noWrap: { whiteSpace: 'nowrap' },
      },
    },
    MuiSnackbarContent: {
      styleOverrides: {
        root: ({ theme }) => ({
          display: 'grid',
          gridTemplateColumns: 'auto auto',
          flexGrow: 0,
          minHeight: 48,
          padding: theme.spacing(3, 4),
          borderRadius: 4,
          backgroundColor: theme.palette.grey[700],
        }),
        message: ({ theme }) => ({ paddingRight: theme.spacing(3) }),
      },
    },
    MuiChip: {
      styleOverrides: {
        root: ({ theme, ownerState }) => ({
          ...theme.typography.overline,
          width: 'fit-content',
          borderRadius: '4px',
          ...(ownerState.color === 'default' && { backgroundColor: theme.palette.grey[100] }),
        }),
      },
    },
    MuiSlider: {
      styleOverrides: {
        // On a rotated page, a slider would read a drag along the wrong axis, and jump.
        root: ({ theme }) => ({ color: theme.palette.primary.main, [`@media ${landscapePhone}`]: { pointerEvents: 'none' } }),
        rail: ({ theme }) => ({ backgroundColor: theme.palette.grey[200], opacity: 1 }),
        thumb: ({ theme }) => ({
          width: 20,
          height: 20,
          backgroundColor: theme.palette.white,
          '&:focus, &:hover, &.Mui-active, &.Mui-focusVisible': {
            boxShadow: '0 1px 1px rgba(0,0,0,0.1),0 2px 4px rgba(0,0,0,0.3),0 0 0 1px rgba(0,0,0,0.02)',
          },
        }),
      },
    },
    MuiSkeleton: {
      styleOverrides: { root: ({ theme }) => ({ backgroundColor: theme.palette.grey[100] }) },
      variants: Object.entries(skeletonVariants).map(([variant, [height, marginTop, marginBottom]]) => ({
        props: { variant: variant as keyof typeof skeletonVariants },
        style: { height, marginTop, marginBottom },
      })),
    },
    MuiBottomNavigationAction: {
      styleOverrides: {
        root: { minWidth: 64, padding: '6px 0 8px', '&.Mui-selected svg': { transform: 'scale(1.05)' } },
        label: { fontSize: 10, lineHeight: 1.2, '&.Mui-selected': { fontSize: 10 } },
      },
    },
    MuiDrawer: {
      defaultProps: { anchor: 'bottom', elevation: 0 },
      styleOverrides: {
        // The same z-index as dialogs: what opens last lies on top, also a menu in a bottom sheet.
        root: ({ theme }) => ({ zIndex: theme.zIndex.modal }),
        paper: ({ theme, ownerState: { anchor } }) => [
          anchor === 'bottom' && {
            ...column,
            ...bottomInset,
            maxHeight: 'calc(100% - var(--sat))',
            borderRadius: '8px 8px 0 0',
            backgroundColor: theme.palette.grey[50],
          },
          anchor === 'left' && {
            left: 'max(0px, 50% - 300px)',
            maxWidth: 'min(100%, 600px)',
            backgroundColor: theme.palette.background.default,
            backgroundImage: 'none',
            borderTop: 'var(--sat) solid transparent',
            ...bottomInset,
          },
        ],
      },
    },
    // TalkBack moves the focus along with its cursor, and a dialog that takes it back would stop it.
    MuiModal: { defaultProps: { disableEnforceFocus: isAndroid } },
    MuiDialog: { styleOverrides: { container: column } },
    MuiBackdrop: {
      styleOverrides: {
        root: ({ ownerState }) =>
          // The invisible backdrop of a menu covers the whole window: a tap beside the column closes the menu, too.
          ownerState.invisible ? {} : { ...column, '&::before': { content: '""', position: 'fixed', inset: 0 } },
      },
    },
    // The highest elevation with a shadow. Without one, a menu over a card of the same colour has no edge.
    MuiPopover: { defaultProps: { elevation: 6 }, styleOverrides: { paper: centered } },
    MuiMenu: { defaultProps: { transitionDuration: 0 } },
  };
}
